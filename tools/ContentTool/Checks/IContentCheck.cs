namespace Sulvaret.ContentTool;

/// <summary>Looks for one kind of fault in the game's content. A new one is added to <see cref="ContentCheck"/>.</summary>
internal interface IContentCheck
{
    void Run(ContentReport report);
}
