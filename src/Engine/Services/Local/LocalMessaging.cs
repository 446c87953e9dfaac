namespace Sulvaret.Engine.Services;

/// <summary>Accepts every subscription and delivers nothing.</summary>
internal sealed class LocalMessaging : IMessaging
{
    public event Action<PushMessage>? MessageReceived { add { } remove { } }

    public event Action<string>? TokenReceived { add { } remove { } }

    public bool RegistersOnStart { get; set; } = true;

    public Task Subscribe(string topic) => Task.CompletedTask;

    public Task RequestPermission() => Task.CompletedTask;
}
