namespace Sulvaret.Engine.Services;

/// <summary>Messages that are pushed to every player who has subscribed to a topic.</summary>
public interface IMessaging
{
    event Action<PushMessage>? MessageReceived;

    /// <summary>A new registration token. It identifies the machine, so it must not be logged.</summary>
    event Action<string>? TokenReceived;

    /// <summary>True if the service asks for a token by itself when it starts.</summary>
    bool RegistersOnStart { get; set; }

    Task Subscribe(string topic);

    /// <summary>Asks whether messages may be shown as notifications.</summary>
    Task RequestPermission();
}
