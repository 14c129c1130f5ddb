using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The great dragon, which is much larger than the dragon that leads the line.</summary>
internal static class GreatDragon
{
    private const int Length = 38;
    private const float Apart = 1.2f, Size = 3;

    /// <param name="roars">The times at which the dragon spits sparks.</param>
    public static SceneObject Build(List<SerpentWay> ways, IEnumerable<double> roars, ChinaPaints paints)
    {
        var dragon = new SceneObject("Great dragon");
        dragon.Add<Serpent>(body => (body.ways, body.apart) = (ways, Apart));
        var face = dragon.Part("Head", default).Part("Face", default);
        face.Transform.LocalScale = new(Size);
        DragonHead.Dress(face, paints);
        var sparks = face.Part("Sparks", new(0, -0.2f, 1.2f), new(96, 0, 0)).Add<ParticleSystem>(sparks =>
        {
            sparks.SetLook(Mesh.Shape("Crystal 4"), paints.Fires[0]);
            sparks.SetEmitter(EmitterShape.Cone, new(0.6f));
            (sparks.PlaysOnAwake, sparks.IsLooping, sparks.Duration) = (false, false, 0.7f);
            sparks.SetFlow(rate: 110, max: 80);
            sparks.SetStart(lifetime: new(0.4f, 0.9f), speed: new(24, 40), size: new(0.3f, 0.9f));
            sparks.Gravity = 3;
            sparks.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -1.6f, 0)]);
        });
        foreach (var roar in roars) dragon.CallsOnce(roar, sparks, nameof(sparks.Play));
        for (var i = 1; i <= Length; i++)
        {
            // The body is slim behind the head, then thick, and becomes thinner towards the tail.
            var share = (float)i / Length;
            var size = Size * MathF.Min(0.7f + 2.4f * share, 1.26f * MathF.Sqrt(1.02f - share));
            var piece = dragon.Part("Scale", default);
            piece.Solid("Sphere 12", default, new(size, size, Apart + 1.1f * size), paints.Scales);
            piece.Solid("Sphere 8", new(0, -0.17f * size, 0), new(size * 0.78f, size * 0.8f, Apart + 0.9f * size), paints.Hide);
            piece.Solid("Cone 4", new(0, size * 0.74f, -0.1f * size), new(size * 0.26f, size * 1.1f, size * 0.8f), paints.Mane, new(-34, 0, 0));
        }

        var tail = dragon.Part("Tail", default);
        // The tail ends in upright flames.
        tail.Solid("Plate " + WaterDragon.Flames(5, 150, 1, 0.36f), default, new(4.6f, 0.3f, 4.6f), paints.Mane, new(0, 0, 90));
        tail.Solid("Plate " + WaterDragon.Flames(3, 90, 1, 0.3f), default, new(3, 0.5f, 3), paints.Paper, new(0, 0, 90));
        return dragon;
    }
}
