namespace Segno.Game;

/// <summary>Keeps its object only in the editions of the game that it names.</summary>
public sealed class PlatformActivator : Component
{
    private bool activationDone;

    [Authored] public List<PlatformType> supportPlatforms = [PlatformType.Android];

    /// <summary>Only the first call counts.</summary>
    public void CheckActivation()
    {
        if (activationDone) return;
        activationDone = true;
        if (!supportPlatforms.Contains(PlatformHelper.CurrentPlatformType)) SceneObject.Destroy();
    }

    protected override void Awake() => CheckActivation();
}

/// <summary>Editions of the game.</summary>
public enum PlatformType { iOS, Android, Wendrup, Channels }

/// <summary>Tells which edition this is.</summary>
public sealed class PlatformHelper : Singleton<PlatformHelper>
{
    public static PlatformType CurrentPlatformType => Instance.targetPlatform is PlatformType.iOS ? PlatformType.Android : Instance.targetPlatform;

    /// <summary>Target of a build; one that names nothing is the usual.</summary>
    internal PlatformType targetPlatform { get; set; }
}
