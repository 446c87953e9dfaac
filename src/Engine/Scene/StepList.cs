namespace Sulvaret.Engine.Scene;

/// <summary>
/// The components to call on each step. Those removed during a pass are skipped, and those added during it wait for the
/// next one.
/// </summary>
internal sealed class StepList<T>
    where T : class
{
    private readonly List<T?> members = [];
    private bool hasGaps;

    /// <summary>Adds the component if it implements <typeparamref name="T"/>.</summary>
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
