using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Writes the game's version into its text element.</summary>
public sealed class VersionLabel : Component
{
    protected override void OnCreated() => Object.RequireComponent<Text>().Value = "VERSION " + GameVersion.Number;
}
