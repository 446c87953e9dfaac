namespace Sulvaret.MonkeyTool;

/// <summary>The kinds of thing that the <see cref="Tally"/> counts.</summary>
internal enum Sighting
{
    Event,
    Screen,
    CutScene,
    Camera,
    Commentary,
    SpeechClip,
    Gesture,
    Button,
    PressedButton,
    CutOffText,
}
