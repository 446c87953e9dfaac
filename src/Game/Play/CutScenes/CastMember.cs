namespace Sulvaret.Game;

/// <summary>A player or an umpire as he appears in a scene.</summary>
/// <param name="IsLeftHanded">For the role being played: a batsman's batting hand or a bowler's bowling arm.</param>
internal readonly record struct CastMember(Outfit Outfit, string Name, int Number, bool IsLeftHanded = false);
