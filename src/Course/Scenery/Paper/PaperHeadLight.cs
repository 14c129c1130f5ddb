namespace Segno.Game;

/// <summary>A light that switches on above the line's head and follows it.</summary>
[ForLevels]
public sealed class PaperHeadLight : Component
{
    private Tween lightPowerUpTween = null!;
    private Vector3 startPointLightPosition;
    private Hero? heroObject;
    private bool isPlaying;

    [Authored] public Light pointLight = null!;
    [Authored] public float LightPower = 1;

    /// <summary>Seconds until the light reaches its full intensity.</summary>
    [Authored] public float LightPowerUpDuration = 1;
    [Authored] public float YLightPosAboveHead = 2;

    [SceneCallable]
    public void Play()
    {
        isPlaying = true;
        lightPowerUpTween.Play();
    }

    /// <summary>Stops following the head, but does not switch off the light.</summary>
    [SceneCallable] public void Stop() => isPlaying = false;

    [SceneCallable]
    public void Reset()
    {
        Stop();
        pointLight.Transform.LocalPosition = startPointLightPosition;
        lightPowerUpTween.Rewind();
    }

    protected override void Awake()
    {
        startPointLightPosition = pointLight.Transform.LocalPosition;
        pointLight.Intensity = 0;
        lightPowerUpTween = Tween.Intensity(this, pointLight, LightPower, LightPowerUpDuration);
        lightPowerUpTween.Pause();
        heroObject = GameCharacter.Instance?.HeroObject;
    }

    protected override void Update()
    {
        if (isPlaying && heroObject != null) pointLight.Transform.Position = heroObject.Transform.Position + new Vector3(0, YLightPosAboveHead, 0);
    }
}
