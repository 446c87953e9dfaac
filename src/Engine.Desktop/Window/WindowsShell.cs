using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Desktop.Window;

/// <summary>Calls that a windowed program has to make to Windows directly. They do nothing on other systems.</summary>
public static partial class WindowsShell
{
    private const int ParentProcess = -1;

    /// <summary>Sends console output to the terminal that started the program, if there is one.</summary>
    public static void AttachToTerminal()
    {
        if (OperatingSystem.IsWindows())
        {
            _ = AttachConsole(ParentProcess);
        }
    }

    internal static void ShowMessage(string title, string message)
    {
        if (OperatingSystem.IsWindows())
        {
            _ = MessageBox(0, message, title, 0);
        }
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
