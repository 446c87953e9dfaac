namespace Sulvaret.Engine.Scene;

/// <summary>
/// Members that want a call each step. A pass covers those present when it begins; whoever leaves during the pass
/// is no longer called, whoever comes waits for the next.
/// </summary>
internal sealed class StepList<T>
    where T : class
{
    private readonly List<T?> members = [];
    private bool hasGaps;

    /// <summary>Takes a component that wants the call, and no other.</summary>
    public void Add(Component component)
    {
        if (component is T member)
        {
            members.Add(member);
        }
    }

    public void Remove(Component component)
    {
        var at = component is T member ? members.IndexOf(member) : -1;
        if (at >= 0)
        {
            members[at] = null;
            hasGaps = true;
        }
    }

    public void Run(Action<T> call)
    {
        var count = members.Count;
        for (var i = 0; i < count; i++)
        {
            if (members[i] is { } member)
            {
                call(member);
            }
        }
        if (hasGaps)
        {
            members.RemoveAll(static member => member is null);
            hasGaps = false;
        }
    }
}
