using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The big screen behind the lectern and its copies on either side, which show the player on sale and the current bid.</summary>
internal sealed class HallScreens : Component
{
    // The screen's size and the price's area on it, in pixels.
    private static readonly Vector2 Size = new(1280, 512);
    private static readonly Vector2 PricePlace = new(525, 300);
    private static readonly Vector2 PriceSize = new(704, 196);

    private readonly (Vector3 Centre, Vector3 Out, float Width)[] walls =
    [
        (new(0, 4.02f, HallPlan.ScreenWall), -Vector3.UnitZ, 10.6f),
        (new(-11.6f, 3.7f, 8.2f), Vector3.Normalize(new(0.80f, 0, -0.60f)), 5.4f),
        (new(11.6f, 3.7f, 8.2f), Vector3.Normalize(new(-0.80f, 0, -0.60f)), 5.4f),
    ];

    private PaintedSheet sheet = null!;
    private PaintedSheet price = null!;
    private ManOnSale man = null!;
    private MeshRenderer manRenderer = null!;
    private MeshRenderer priceRenderer = null!;

    /// <summary>Shows the title while no player is on sale.</summary>
    public void ShowIdle()
    {
        manRenderer.Enabled = priceRenderer.Enabled = false;
        sheet.Paint((canvas, type) => HallPictures.PaintWelcome(canvas, type, Size));
    }

    public void ShowPlayer(AuctionManager.PlayerInAuction player)
    {
        var country = GameManager.Instance.GetTeamInfo(player.Nationality);
        var team = player.RTM_TeamID < 0 ? country : GameManager.Instance.GetTeamInfo(player.RTM_TeamID);
        var hand = (player.category < AuctionManager.Player_Category.PACE_BOWLER ? player.BattingHand : player.BowlingHand) == 1 ? "RIGHT" : "LEFT";
        var role = player.category switch
        {
            AuctionManager.Player_Category.BATSMAN => $"BATSMAN   {hand}-HANDED",
            AuctionManager.Player_Category.ALL_ROUNDER => $"ALL-ROUNDER   {hand}-HANDED",
            AuctionManager.Player_Category.WICKET_KEEPER => $"WICKET-KEEPER   {hand}-HANDED",
            AuctionManager.Player_Category.PACE_BOWLER => $"FAST BOWLER   {hand}-ARM",
            _ => $"SPINNER   {hand}-ARM",
        };
        sheet.Darken();
        price.Darken();
        sheet.Paint((canvas, type) => HallPictures.PaintPlayer(canvas, type, Size, player.name.ToUpperInvariant(), role, country?.m_DisplayName.ToUpperInvariant() ?? ""));
        manRenderer.Enabled = true;
        priceRenderer.Enabled = false;
        if (team is not null)
        {
            var badge = Badge.Of(team);
            man.Show(new Outfit(Gear.Fielder, Kit.Of(badge.Field, badge.Second) with { Team = team }, Face.Of(player.FaceMap, player.HairType, player.FaceMesh)));
        }
    }

    public void ShowPrice(string caption, string amount, TeamInfo? holder)
    {
        priceRenderer.Enabled = true;
        var badge = holder is null ? null : Badge.Of(holder);
        price.Paint((canvas, type) => HallPictures.PaintPrice(canvas, type, PriceSize, caption, amount, badge));
    }

    protected override void OnCreated()
    {
        sheet = new PaintedSheet("sale", Size);
        price = new PaintedSheet("price", PriceSize);
        man = new SceneObject("Man on sale", Object).AddComponent<ManOnSale>();
        Hang("Screens", new Material("screen-lit"), sheet, default, Size, 0);
        priceRenderer = Hang("Prices", new Material("screen-lit"), price, PricePlace, PriceSize, 0.02f);
        const float height = 512;
        const float width = height * ManOnSale.Aspect;
        manRenderer = Hang("Men on screens", new Material("screen-lit CUTOUT") { MainTexture = man.Picture, Blend = BlendMode.Alpha, Order = 5 }, null, new(274 - (width / 2), 0), new(width, height), 0.04f);
    }

    /// <param name="place">The top left corner, in the screen's pixels.</param>
    private MeshRenderer Hang(string name, Material material, PaintedSheet? painted, Vector2 place, Vector2 size, float before)
    {
        var mesh = new HallDraft();
        foreach (var (centre, way, width) in walls)
        {
            var metres = width / Size.X;
            var from = (place + (size / 2) - (Size / 2)) * metres;
            var middle = centre + (way * before) + (Vector3.Cross(way, Vector3.UnitY) * from.X) - new Vector3(0, from.Y, 0);
            mesh.Face(middle, way, Vector3.UnitY, size * (metres / 2), Rgba.White, isDrawnByCamera: painted is null);
        }
        var holder = new SceneObject(name, Object);
        if (painted is not null)
        {
            holder.AddComponent(painted).Shown = material;
        }
        return holder.AddComponent(new MeshRenderer { Mesh = mesh.ToMesh(name), Material = material });
    }
}
