using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Makes a button close its screen, so that a simple screen needs no class of its own.</summary>
public sealed class BackDoor : Component
{
    protected override void OnCreated() => Object.RequireComponent<Button>().Clicked += () => World.Interface.Screens.Close(this);
}
