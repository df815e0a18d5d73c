import { useState } from "react";

interface SliderProps {
  label: string;
  /** 0 to 1. */
  value: number;
  onStart: (value: number) => void;
  onChange: (value: number) => void;
  onEnd: (value: number) => void;
}

export function Slider({ label, value, onStart, onChange, onEnd }: SliderProps) {
  const [held, setHeld] = useState<number | null>(null);
  return (
    <input
      type="range"
      aria-label={label}
      min={0}
      max={1}
      step={0.01}
      value={held ?? value}
      style={{ flex: 1 }}
      onPointerDown={({ currentTarget }) => onStart(Number(currentTarget.value))}
      onChange={({ currentTarget }) => {
        setHeld(Number(currentTarget.value));
        onChange(Number(currentTarget.value));
      }}
      onPointerUp={({ currentTarget }) => {
        setHeld(null);
        onEnd(Number(currentTarget.value));
      }}
    />
  );
}
