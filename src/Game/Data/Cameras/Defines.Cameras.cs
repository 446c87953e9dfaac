namespace Sulvaret.Game;

public static partial class Defines
{
    /// <summary>Ease-in factor of the helmet batting camera.</summary>
    public const float kHelmetCamEaseInDifficulty = 1.2f;

    /// <summary>The behaviour of a tracking, zooming camera.</summary>
    public enum CameraType
    {
        BowlingView,
        BowlingView1,
        FieldingView_Straight,
        FieldingView_Left,
        FieldingView_Right,
        FieldingView_Back,
        RecieveAtStumps,
    }

    /// <summary>Every camera of a match, live and in replays.</summary>
    public enum ReplayCameraType
    {
        ReplayCam,
        StumpCamBatting,
        StumpCamBowling,
        GoProCam,
        SpiderCam,
        LongOff,
        WideMidWicket,
        SideOnPoint,
        TervinCam,
        MidPitch,
        GoProCam_Bowler,
        BallCam,
        ReplayCamThirdUmpireBowlerEnd,
        BowlingViewWithAnim,
        FieldViewStraight,
        FieldViewRight,
        FieldViewLeft,
        FieldViewBack,
        FieldThrowCam,
        FieldStumpView,
        StumpingCamera1,
        StumpingCamera2,
        ReplayCamThirdUmpireKeeperEnd,
        StadiumEntryCamera,
        BattingCamera,
        MidPitch_Edge,
        NetsCam,
        BowlerMiniScreen,
        FillupCams,
        CatchCam,
        BoundaryCam,
        CrowdCam,
    }
}
