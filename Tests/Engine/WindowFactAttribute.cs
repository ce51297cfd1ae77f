using System.Runtime.InteropServices;

namespace Tests;

/// <summary>A test that draws. Without a display that takes EGL, which a plain machine may lack.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute()
    {
        if (!NativeLibrary.TryLoad("libEGL.so.1", out _))
        {
            Skip = "This machine cannot draw without a display.";
        }
    }
}
