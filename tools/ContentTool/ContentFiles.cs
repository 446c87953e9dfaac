namespace Sulvaret.ContentTool;

internal static class ContentFiles
{
    /// <summary>The checkout's content folder, wherever in the checkout the tool was started.</summary>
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
