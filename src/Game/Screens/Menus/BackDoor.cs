using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Makes a button close its screen, which then needs no class for that.</summary>
public sealed class BackDoor : Component
{
    protected override void OnCreated() => Object.RequireComponent<Button>().Clicked += () => World.Interface.Screens.Close(this);
}
