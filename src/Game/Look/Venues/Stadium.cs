namespace Sulvaret.Game;

/// <summary>The venue around the match: its ground, its main light, its big screen and the time of day.</summary>
public sealed partial class Stadium : Component
{
    private Quaternion _defaultLightRotation = Quaternion.Identity;

    /// <summary>The inner circle and boundary markings.</summary>
    public SceneObject? m_InnerCircle;
    public SceneObject? m_Ground;
    public SceneObject? m_Stadium;
    public SceneObject? m_SideScreenCamera;
    /// <summary>Rotated to face the camera's subject.</summary>
    public Transform? _mainLight;

    public GameManager.StadiumMode Mode { get; private set; }

    public bool IsNight => Mode > GameManager.StadiumMode.Evening;

    protected override void OnCreated()
    {
        m_InnerCircle = Object.FindChild("Inner_Dots");
        m_Ground = Object.FindChild("Ground");
        m_Stadium = Object.FindChild("Stadium");
        m_SideScreenCamera = Object.FindChild("StadiumSideScreen/SideScreenCamera");
        m_SideScreenCamera?.SetActive(false);
        _mainLight ??= Object.FindDescendant("MainLight")?.Transform;
        _defaultLightRotation = _mainLight?.Rotation ?? Quaternion.Identity;
    }

    /// <param name="isCovered">True if the ground is hidden, so that relighting can be spread over several frames.</param>
    public void SetStadiumMode(GameManager.StadiumMode mode, bool isCovered = false)
    {
        Mode = mode;
        Object.FindChild("night_light")?.SetActive(IsNight);
        Object.FindChild("day_light")?.SetActive(!IsNight);
        if (isCovered)
        {
            GetComponent<VenueArt>()?.ChangeHour(Mode);
        }
        else
        {
            GetComponent<VenueArt>()?.SetHour(Mode);
        }
    }

    /// <summary>Shows everything needed for the match once the arrival scene is over.</summary>
    public void SetObjectsActive()
    {
        m_Stadium?.SetActive(true);
        m_Ground?.SetActive(true);
        m_InnerCircle?.SetActive(true);
        Object.FindChild("bg_ground")?.SetActive(true);
        Object.FindChild("pitch")?.SetActive(true);
        if (GameManager.Instance.qualityLevel == GameManager.QualityLevel.Low)
        {
            Object.FindChild("City")?.Destroy();
        }
    }

    public void LookLightAt(Transform target) => _mainLight?.LookAt(target.Position);

    public void ResetLight()
    {
        if (_mainLight is not null)
        {
            _mainLight.Rotation = _defaultLightRotation;
        }
    }

    public void ShowSideScreenCam() => m_SideScreenCamera?.SetActive(true);

    public void HideSideScreenCam() => m_SideScreenCamera?.SetActive(false);
}
