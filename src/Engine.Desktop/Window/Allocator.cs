using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Desktop.Window;

/// <summary>
/// glibc returns each draw call's memory to the kernel, which can unpredictably cut software rendering to a third of
/// its speed. A large reserve at the top of the heap prevents that.
/// </summary>
internal static partial class Allocator
{
    private const int TopPad = -2;
    private const int Reserve = 64 << 20;

    public static void KeepReserve()
    {
        if (OperatingSystem.IsLinux())
        {
            try
            {
                _ = SetOption(TopPad, Reserve);
            }
            catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException)
            {
                // Not glibc, so the problem does not arise.
            }
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
