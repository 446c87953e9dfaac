/*
 * Keeps at most one ground in preparation. Begin starts a background task that builds the model
 * and bakes its lighting; Take removes that order and waits for it if it matches the request, or
 * else abandons it and builds an unlit model. The lock covers only the exchange of the order,
 * never the wait for a bake.
 */
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>Builds the next match's ground while the player is still in the menus, because baking its lighting takes seconds.</summary>
internal sealed class VenueAhead
{
    private readonly Lock changing = new();
    private Order? order;

    public static VenueAhead Of(IResourceStore resources) => resources.Shared("venue ahead", static () => new VenueAhead());

    /// <summary>Starts building a ground, and cancels any different one in progress.</summary>
    public void Begin(World world, VenueLook look, VenueHour hour, bool hasWhiteBall)
    {
        lock (changing)
        {
            // Also true when there is no order yet. Repeating the same request leaves the running
            // bake alone.
            if (order?.IsFor(look, hour, hasWhiteBall) != true)
            {
                order?.GiveUp();
                order = new Order(world, look, hour, hasWhiteBall);
            }
        }
    }

    /// <summary>Hands the ground over to the caller. Its lighting may not have been baked yet.</summary>
    public VenueModel Take(VenueLook look, VenueHour hour, bool hasWhiteBall)
    {
        Order? found;
        lock (changing)
        {
            (found, order) = (order, null);
        }
        if (found?.IsFor(look, hour, hasWhiteBall) == true)
        {
            return found.Finish();
        }
        found?.GiveUp();
        return new VenueModel(look, hasWhiteBall);
    }

    private sealed class Order
    {
        private readonly VenueLook look;
        private readonly VenueHour hour;
        private readonly bool hasWhiteBall;
        /// <summary>
        /// Built by whichever thread asks first, while the other waits for the same instance.
        /// </summary>
        private readonly Lazy<VenueModel> model;
        private readonly Task lighting;
        private volatile bool isGivenUp;

        public Order(World world, VenueLook look, VenueHour hour, bool hasWhiteBall)
        {
            (this.look, this.hour, this.hasWhiteBall) = (look, hour, hasWhiteBall);
            model = new Lazy<VenueModel>(() => new VenueModel(look, hasWhiteBall) { IsAwaited = false });
            // The task reads the model field, so that must be assigned first. LongRunning keeps
            // the bake from occupying a pool thread.
            lighting = Task.Factory.StartNew(() => Light(world), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        }

        public bool IsFor(VenueLook otherLook, VenueHour otherHour, bool isWhite) =>
            look == otherLook && hour == otherHour && hasWhiteBall == isWhite;

        public void GiveUp() => isGivenUp = true;

        public VenueModel Finish()
        {
            // Must precede the wait, so that the meshes still to be baked can use all cores.
            model.Value.IsAwaited = true;
            lighting.Wait();
            return model.Value;
        }

        private void Light(World world)
        {
            // Enumerating drives the bake. Stopping takes effect after the current mesh and leaves
            // the model's Hour null, with nothing written to the cache.
            foreach (var _ in model.Value.Light(world, hour))
            {
                if (isGivenUp)
                {
                    return;
                }
            }
        }
    }
}
