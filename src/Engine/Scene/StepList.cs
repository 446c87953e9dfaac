namespace Sulvaret.Engine.Scene;

/// <summary>
/// The components to call on each step. Those removed during a pass are skipped, and those added during it wait for the
/// next one.
/// </summary>
/// <param name="stepOf">Binds a member's step method once. An interface call that sees so many different types is slow.</param>
internal sealed class StepList<T>(Func<T, Action> stepOf)
    where T : class
{
    private readonly List<Action?> steps = [];
    private bool hasGaps;

    /// <summary>Adds the component if it implements <typeparamref name="T"/>.</summary>
    public void Add(Component component)
    {
        if (component is T member)
        {
            steps.Add(stepOf(member));
        }
    }

    public void Remove(Component component)
    {
        for (var i = 0; component is T && i < steps.Count; i++)
        {
            if (steps[i]?.Target == component)
            {
                steps[i] = null;
                hasGaps = true;
                return;
            }
        }
    }

    public void Run()
    {
        var count = steps.Count;
        for (var i = 0; i < count; i++)
        {
            steps[i]?.Invoke();
        }
        if (hasGaps)
        {
            steps.RemoveAll(static step => step is null);
            hasGaps = false;
        }
    }
}
