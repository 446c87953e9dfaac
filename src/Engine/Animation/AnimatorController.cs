namespace Sulvaret.Engine.Animation;

/// <summary>
/// The states of one kind of actor and the triggers that enter them from any state. Shared and immutable.
/// </summary>
public sealed class AnimatorController
{
    private readonly Dictionary<string, AnimationState> byName = [];
    private readonly Dictionary<int, AnimationState> byHash = [];

    /// <param name="states">The first one is the initial state.</param>
    /// <param name="triggers">Trigger name to state name.</param>
    public AnimatorController(string name, IReadOnlyList<AnimationState> states, IReadOnlyDictionary<string, string> triggers)
    {
        Name = name;
        States = states;
        Triggers = triggers;
        foreach (var state in states)
        {
            byName.Add(state.Name, state);
            byHash.Add(state.Hash, state);
        }
        foreach (var (trigger, target) in triggers)
        {
            Require(target, $"trigger \"{trigger}\"");
        }
        foreach (var state in states)
        {
            if (state.Next is { } next)
            {
                Require(next, $"state \"{state.Name}\"");
            }
            foreach (var (trigger, target) in state.OwnTriggers ?? new Dictionary<string, string>())
            {
                Require(target, $"trigger \"{trigger}\" in state \"{state.Name}\"");
            }
        }
    }

    public string Name { get; }

    public IReadOnlyList<AnimationState> States { get; }

    public IReadOnlyDictionary<string, string> Triggers { get; }

    public AnimationState? Find(string name) => byName.GetValueOrDefault(name);

    public AnimationState? Find(int hash) => byHash.GetValueOrDefault(hash);

    private void Require(string state, string from)
    {
        if (!byName.ContainsKey(state))
        {
            throw new InvalidDataException($"{Name}: {from} leads to the unknown state \"{state}\".");
        }
    }
}
