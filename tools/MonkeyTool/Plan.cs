using Sulvaret.Engine.Resources;

namespace Sulvaret.MonkeyTool;

/// <summary>The options that all runs share. Under the same plan a seed repeats, however long it is played.</summary>
/// <param name="Minutes">Game time for each seed.</param>
/// <param name="IsBlind">No viewer: much faster, but no figures, cut-scenes, hints or revives.</param>
/// <param name="IsPainted">Builds everything that a window would show, with blank textures.</param>
/// <param name="Forges">Between sessions, the game is also tried on saves that have been tampered with.</param>
/// <param name="IsPatient">Every player plays whole matches ball by ball and listens to the commentators.</param>
internal sealed record Plan(IResourceStore Resources, int Minutes, bool IsBlind, bool IsPainted, bool Forges, bool IsPatient, bool Traces)
{
    /// <summary>The switches needed to repeat a run.</summary>
    public string Switches => (IsBlind ? " --blind" : "") + (IsPainted ? " --painted" : "") + (Forges ? " --forge" : "") + (IsPatient ? " --patient" : "");
}
