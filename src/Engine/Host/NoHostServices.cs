namespace Sulvaret.Engine.Host;

/// <summary>For a world without a window.</summary>
public sealed class NoHostServices : IHostServices
{
    public string AccountName => "";

    public bool CanRumble => false;

    public bool Copy(string text) => false;

    public void Rumble(float strength, float seconds)
    {
    }
}
