/*
 * Builds a node with a one-shot particle burst below it and returns the controller through which
 * callers such as FlyInTarget play it.
 */
namespace Segno.Game;

/// <summary>Adds small bursts of light to the interface, for example where a reward arrives.</summary>
internal static class Sparks
{
    public static ParticlesController Add(SceneObject place, Color color, int count = 7, float reach = 1)
    {
        var source = place.AddNode("Sparks");
        source.AddNode("Burst").Add<ParticleSystem>(burst =>
        {
            burst.PlaysOnAwake = false;
            burst.IsLooping = false;
            burst.Duration = 0.1f;
            burst.RateOverTime = 0;
            // With a rate of 0, all particles come from this single burst at time 0.
            burst.Bursts = [new(0, count)];
            // The reach changes only the speed: 2 gives 2 to 6, while lifetime and size stay the
            // same.
            burst.SetStart(lifetime: new(0.3f, 0.6f), speed: new(1 * reach, 3 * reach), size: new(0.05f, 0.12f));
            burst.SetEmitter(EmitterShape.Circle, new(0.1f));
            burst.Gravity = 2;
            // The burst lies flat on the screen.
            burst.Transform.LocalEulerAngles = new(90, 0, 0);
            burst.SharedMaterial = new(Shaders.Particle) { Texture = UiKit.Picture("round")?.TextureFor(64) };
            burst.StartColor = Color.Lerp(color, Color.White, 0.4f);
            // Shrinks each particle from full size to nothing over its life, so none vanishes
            // abruptly.
            burst.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -1.5f, 0)]);
        });
        return source.Add<ParticlesController>();
    }
}
