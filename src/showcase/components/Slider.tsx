interface SliderProps {
  label: string;
  /** 0 to 1. */
  value: number;
  onStart: (value: number) => void;
  onChange: (value: number) => void;
  onEnd: (value: number) => void;
}

export function Slider({ label, value, onStart, onChange, onEnd }: SliderProps) {
  return (
    <input
      type="range"
      aria-label={label}
      min={0}
      max={1}
      step={0.01}
      value={value}
      style={{ flex: 1 }}
      onPointerDown={({ currentTarget }) => onStart(Number(currentTarget.value))}
      onChange={({ currentTarget }) => onChange(Number(currentTarget.value))}
      onPointerUp={({ currentTarget }) => onEnd(Number(currentTarget.value))}
    />
  );
}
