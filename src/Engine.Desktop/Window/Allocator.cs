using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Desktop.Window;

/// <summary>
/// glibc hands the memory of each draw back to the kernel, and software drawing then runs at a third of its speed,
/// at random. A large reserve at the top of the heap stops that.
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
                // Another C library, without this habit.
            }
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
