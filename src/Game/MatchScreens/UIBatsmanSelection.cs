namespace Sulvaret.Game;

/// <summary>The player picks his openers and, after a wicket, the next batsman.</summary>
public sealed partial class UIBatsmanSelection : AbstractPlayerSelection, ITickable
{
    public bool isEnabled => Object.IsActiveInHierarchy;

    public void Tick() => throw new NotImplementedException();

    public override void Show(bool isShown) => throw new NotImplementedException();

    public override void Reset() => throw new NotImplementedException();
}
