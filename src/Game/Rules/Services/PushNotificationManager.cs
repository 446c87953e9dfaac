using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>Listens to the notification topic and asks for permission to show notifications. It makes its own dependency check.</summary>
public sealed class PushNotificationManager : Manager<PushNotificationManager>
{
    private const string topic = "Quorvel-PushNotifications";

    private ServiceCalls calls = null!;
    private PushReceiver? receiver;

    protected override void OnStarted()
    {
        calls = new ServiceCalls(World, nameof(PushNotificationManager));
        calls.Start(World.Services.CheckDependencies, check =>
        {
            var status = FirebaseInitializer.StatusOf(check);
            if (status != DependencyStatus.Available)
            {
                World.Log.Error(check.Exception, "[FirebaseNotificationManager]Could not resolve all Firebase dependencies: {Status}", status);
            }
            else if (!IsDestroyed)
            {
                InitializeFirebase();
            }
        });
    }

    protected override void OnDestroyed() => receiver?.StopListening();

    private void InitializeFirebase()
    {
        var messaging = World.Services.Messaging;
        calls.Try(() => { messaging.RegistersOnStart = false; });
        receiver = new PushReceiver(messaging, calls);
        receiver.Subscribe(topic);
        calls.Start(messaging.RequestPermission, task => receiver.LogTaskCompletion(task, "Permission request"));
    }
}
