package androidx.appcompat.widget

import android.content.Context
import android.widget.EditText

open class AppCompatEditText(context: Context) : EditText(context)
