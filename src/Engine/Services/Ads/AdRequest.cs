namespace Sulvaret.Engine.Services;

/// <param name="UnitId">Tells the service which slot the ad is for.</param>
public sealed record AdRequest(string UnitId, IReadOnlyDictionary<string, string> Extras);
