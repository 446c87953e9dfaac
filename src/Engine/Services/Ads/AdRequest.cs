namespace Sulvaret.Engine.Services;

/// <param name="UnitId">Identifies the ad slot to the service.</param>
public sealed record AdRequest(string UnitId, IReadOnlyDictionary<string, string> Extras);
