using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>Listens to the game's main topic once the other services have started.</summary>
public sealed class FirebaseMessagingHandler : Manager<FirebaseMessagingHandler>
{
    private const string m_msgTopic = "Quorvel_PushNotifications";

    private PushReceiver? receiver;

    public bool isInitialized => receiver is not null;

    public void FireabseInitializedHandler()
    {
        if (!isInitialized)
        {
            receiver = new PushReceiver(World.Services.Messaging, new ServiceCalls(World, nameof(FirebaseMessagingHandler)));
            receiver.Subscribe(m_msgTopic);
        }
    }

    protected override void OnDestroyed() => receiver?.StopListening();
}
