using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>Subscribes to a topic and logs what arrives. Nothing else in the game reacts to a message.</summary>
internal sealed class PushReceiver(IMessaging messaging, ServiceCalls calls)
{
    public void Subscribe(string topic)
    {
        calls.Try(() =>
        {
            messaging.MessageReceived += OnMessageReceived;
            messaging.TokenReceived += OnTokenReceived;
        });
        calls.Start(() => messaging.Subscribe(topic), task => LogTaskCompletion(task, "Subscription to " + topic));
        calls.Log("Firebase Messaging Initialized");
    }

    public void StopListening() => calls.Try(() =>
    {
        messaging.MessageReceived -= OnMessageReceived;
        messaging.TokenReceived -= OnTokenReceived;
    });

    public void LogTaskCompletion(Task task, string operation) => calls.Log(
        operation + (task.IsCanceled ? " canceled." : task.IsFaulted ? " encounted an error. " + ServiceCalls.ErrorOf(task) : " completed"));

    private void OnMessageReceived(PushMessage message) => calls.Post(() =>
    {
        calls.Log("Received a new message");
        if (message.Notification is var (title, body))
        {
            calls.Log("title: " + title);
            calls.Log("body: " + body);
        }
        if (message.From.Length > 0)
        {
            calls.Log("from: " + message.From);
        }
        if (message.Link is { } link)
        {
            calls.Log("link: " + link);
        }
        if (message.Data.Count > 0)
        {
            calls.Log("data:");
            foreach (var (key, value) in message.Data)
            {
                calls.Log($"  {key}: {value}");
            }
        }
    });

    private void OnTokenReceived(string token) => calls.Post(() => calls.Log("Received a registration token"));
}
