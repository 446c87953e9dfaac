namespace Sulvaret.Game.Tests.Session;

public sealed class LocationPermissionTests
{
    [Fact]
    public void A_second_refusal_offers_the_settings_and_a_granted_permission_is_not_requested_again()
    {
        using var world = GameBench.Make();
        var answer = LocationPermission.Answer.Refused;
        var permission = new LocationPermission(world.Preferences, isHeld: false, () => answer);
        permission.Check();
        Assert.True(permission.IsRequestShown);

        permission.Request();
        Assert.True(permission is { IsRefusalShown: true, OffersSettings: false });
        permission.Request();
        Assert.True(permission.OffersSettings);

        answer = LocationPermission.Answer.Granted;
        permission.Request();
        Assert.False(permission.IsRefusalShown);
        permission.Request();
        var later = new LocationPermission(world.Preferences, isHeld: false);
        later.Check();
        Assert.False(later.IsAnythingShown);
    }
}
