namespace Segno.Game;

/// <summary>Destroys its object unless the current edition of the game is in the list.</summary>
public sealed class PlatformActivator : Component
{
    private bool activationDone;

    [Authored] public List<PlatformType> supportPlatforms = [PlatformType.Android];

    /// <summary>Destroys the object if this edition does not support it. Only the first call has an effect.</summary>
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

/// <summary>Provides the current edition of the game.</summary>
public sealed class PlatformHelper : Singleton<PlatformHelper>
{
    public static PlatformType CurrentPlatformType => Instance.targetPlatform is PlatformType.iOS ? PlatformType.Android : Instance.targetPlatform;

    /// <summary>The edition of the game. If this is iOS, the default, <see cref="CurrentPlatformType"/> returns Android.</summary>
    internal PlatformType targetPlatform { get; set; }
}
