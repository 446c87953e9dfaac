namespace Sulvaret.Game;

/// <summary>One shot of a replay: where the camera is and what it frames.</summary>
internal interface IReplayShot
{
    /// <summary>The camera's position, read once at the cut.</summary>
    Vector3 Place { get; }

    /// <summary>What to show in this frame.</summary>
    Framing Frame(Vector3 ball);
}
