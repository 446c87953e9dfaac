namespace Sulvaret.Game;

/// <summary>The first scene. It creates the managers that everything else depends on.</summary>
public static class LogoScene
{
    public static IEnumerable<float> Build(World world)
    {
        new SceneObject("MainThreadDispatcher").AddComponent<MainThreadDispatcher>();
        new SceneObject("GameManager").AddComponent<GameManager>();
        // These outlive the scene, so loading it again starts nothing twice.
        _ = FirebaseInitializer.Instance;
        _ = PushNotificationManager.Instance;
        yield return 1;
    }
}
