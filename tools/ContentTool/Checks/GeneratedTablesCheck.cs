namespace Sulvaret.ContentTool;

/// <summary>Checks that generated tables match their sources, as an edit to either could otherwise be lost.</summary>
internal sealed class GeneratedTablesCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        foreach (var table in GeneratedTables.Make(report.Resources))
        {
            if (report.Resources.ReadText(table.Path) != table.Text)
            {
                report.Fault($"content/{table.Path}: is out of date with its source in content/Design; run tools/content make");
            }
        }
    }
}
