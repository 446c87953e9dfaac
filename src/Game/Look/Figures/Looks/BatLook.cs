using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The colours of a bat's stickers and grip.</summary>
public sealed record BatLook(Color Bold, Color Light, Color Grip);
