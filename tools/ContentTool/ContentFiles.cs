namespace Sulvaret.ContentTool;

internal static class ContentFiles
{
    /// <summary>Finds the repository's content folder, wherever the tool was started from.</summary>
    public static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            if (File.Exists(Path.Combine(at.FullName, "Sulvaret.slnx")))
            {
                return Path.Combine(at.FullName, "content");
            }
        }
        throw new DirectoryNotFoundException("This is not a checkout: there is no Sulvaret.slnx above the tool.");
    }
}
