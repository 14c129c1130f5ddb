using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The mother of the one that leads: as long as a street. All of her follows one path by the song's time.</summary>
internal static class GreatDragon
{
    private const int Length = 44;

    // Seconds from one piece to the next.
    private const float Apart = 0.055f;

    /// <param name="roar">When she spits sparks.</param>
    public static SceneObject Build(BezierPath path, double roar, ChinaPaints paints)
    {
        var dragon = new SceneObject("Great dragon");
        var head = Add("Head", 0);
        var face = head.Part("Face", default);
        face.Transform.LocalScale = new(3.3f);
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
        dragon.CallsOnce(roar, sparks, nameof(sparks.Play));
        for (var i = 1; i <= Length; i++)
        {
            // Slim behind the head and towards the tail.
            var share = (float)i / Length;
            var size = 3.3f * MathF.Min(0.72f + 2 * share, 1.25f * MathF.Sqrt(1.04f - share));
            var piece = Add("Scale", i);
            piece.Solid("Sphere 10", default, new(size, size * 0.96f, size * 1.3f), i % 2 == 0 ? paints.Scales : paints.Paper);
            piece.Solid("Sphere 8", new(0, -0.16f * size, 0), new(size * 0.8f, size * 0.84f, size * 0.9f), i % 2 == 0 ? paints.Belly : paints.Hide);
            piece.Solid("Cone 4", new(0, size * 0.62f, -0.2f * size), new(size * 0.2f, size * 0.8f, size * 0.7f), paints.Mane, new(-34, 0, 0));
            if (i is 9 or 27)
                foreach (var side in new[] { -1, 1 })
                {
                    var leg = piece.Part("Leg", new(side * 0.4f * size, -0.2f * size, 0), new(74, 0, side * 40));
                    leg.Solid("Sphere 8", new(0, -0.2f * size, 0), new(0.5f * size, 0.9f * size, 0.6f * size), paints.Paper);
                    leg.Solid("Cone 6", new(0, -0.75f * size, 0), new(0.36f * size, 1.1f * size, 0.36f * size), paints.Scales, new(180, 0, 0));
                    foreach (var claw in new[] { -1, 0, 1 })
                        leg.Solid("Cone 4", new(0.14f * size * claw, -1.24f * size, 0.1f * size), new(0.1f * size, 0.36f * size, 0.1f * size), paints.Ivory,
                            new(200, 0, 24 * claw));
                }
        }

        var tail = Add("Tail", Length + 1);
        foreach (var turn in new[] { -34, 0, 34 }) tail.Solid("Cone 4", new(0, 0, -1), new(0.9f, 3.6f, 0.5f), paints.Mane, new(-90, turn, 0));
        return dragon;

        SceneObject Add(string name, int number) => dragon.Part(name, default).Follows(path, Apart * number);
    }
}
