namespace Sulvaret.ContentTool;

/// <summary>A made table must be what its description gives, or an edit of either is lost.</summary>
internal sealed class GeneratedTablesCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        foreach (var table in GeneratedTables.Make(report.Resources))
        {
            if (report.Resources.ReadText(table.Path) != table.Text)
            {
                report.Fault($"content/{table.Path}: differs from its description in content/Design; run tools/content make");
            }
        }
    }
}
