namespace Sulvaret.Game;

/// <summary>The player picks the bowler of the next over.</summary>
public sealed partial class UIBowlerSelection : AbstractPlayerSelection, ITickable
{
    public bool isEnabled => Object.IsActiveInHierarchy;

    public void Tick() => throw new NotImplementedException();

    public override void Show(bool isShown) => throw new NotImplementedException();

    public override void Reset() => throw new NotImplementedException();
}
