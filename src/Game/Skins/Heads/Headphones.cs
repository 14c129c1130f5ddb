/*
 * Emits notes through one particle system. A turn triggers a burst of random size. In the menu,
 * `Update` emits single notes at random intervals while a level has the focus.
 */
namespace Segno.Game;

/// <summary>Emits notes from the head at each turn, and automatically in the menu.</summary>
public sealed class Headphones : Component
{
    private double startTime;
    private float gapTime;

    [Authored] public ParticleSystem? ps;

    public void DirectionChanged(GameCharacter.DIRECTION dir) => EmmitParticle();

    [SceneCallable] public void EmmitParticle() => EmmitParticle(2 + (int)(4 * Chance.Value), 1, 1);

    /// <summary>
    /// Each further note is faster by 1: four notes with a `velocityY` of 1 get the upward speeds
    /// 1, 2, 3 and 4.
    /// </summary>
    public void EmmitParticle(int count, float lifeTime, float velocityY)
    {
        if (ps == null) return;
        for (var i = 0; i < count; i++)
            ps.Emit(1, velocity: new(0, i + velocityY, 0), size: lifeTime / 10 + 1,
                lifetime: lifeTime / 10 + ps.StartLifetime.Min, color: Lighter(ps.StartColor, lifeTime / 16));
    }

    protected override void Update()
    {
        if (ps == null)
        {
            this.Remove();
            return;
        }

        // `gapTime` is 0 at first, so the first note does not wait for a gap. Each note then draws
        // a new gap of 0.25 to 0.75 seconds.
        if (!ps.IsPlaying || LevelsButtonsController.FocusedLevel == null || GameController.Instance.CurrentState != GameState.MENU
            || Clock.RealTime - startTime <= gapTime)
            return;
        (startTime, gapTime) = (Clock.RealTime, Chance.Range(0.25f, 0.75f));
        EmmitParticle(1, 1, 1);
    }

    private static Color Lighter(Color color, float light) => new(color.R + light, color.G + light, color.B + light, Math.Min(color.A + light, 1));
}
