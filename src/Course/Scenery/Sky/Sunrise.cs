/*
 * Holds the main light at Low until the line starts, then turns it linearly to High over 60
 * seconds. A level reset puts it back to Low, and disabling restores the angles read in OnEnable.
 * Without a light, nothing moves.
 */
namespace Segno.Game;

/// <summary>Lets the main light rise like the sun for a minute, each time the line starts.</summary>
[ForLevels]
public sealed class Sunrise : Component
{
    private const float Length = 60;

    private static readonly Vector3 Low = new(7, 180, 0);
    private static readonly Vector3 High = new(50, 90, 0);

    private Transform? mainLight;
    private Vector3 oldLight;
    private Tween? climb;

    [SceneCallable]
    public void SunriseAnim()
    {
        climb?.Kill();
        if (mainLight != null) climb = Tween.Rotation(this, mainLight, High, Length).SetEase(Ease.Linear);
    }

    public void SetupSunrise(LevelBase level) => Put(Low);

    protected override void OnEnable()
    {
        mainLight = LevelsController.INSTANCE.SceneObject.Find<Light>()?.Transform;
        if (mainLight == null) return;
        // Read before Put(Low), or OnDisable would restore Low instead of the scene's own angles.
        oldLight = mainLight.EulerAngles;
        Put(Low);
        if (GameCharacter.Instance is { } line) Listen(line.HeroObject.OnHeroStarted, SunriseAnim);
        Listen(LevelBase.LevelResetedEvent, SetupSunrise);
    }

    protected override void OnDisable() => Put(oldLight);

    private void Put(Vector3 angles)
    {
        // A climb that still runs would overwrite the angles set below.
        climb?.Kill();
        if (mainLight != null) mainLight.EulerAngles = angles;
    }
}
