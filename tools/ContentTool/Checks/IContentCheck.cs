namespace Sulvaret.ContentTool;

/// <summary>Looks for one kind of fault in the game's content. Register new checks in <see cref="ContentCheck"/>.</summary>
internal interface IContentCheck
{
    void Run(ContentReport report);
}
