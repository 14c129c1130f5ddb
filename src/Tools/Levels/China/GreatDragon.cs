using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A dragon as long as a street. Its body follows its head.</summary>
internal static class GreatDragon
{
    /// <summary>The distance between two pieces of the body, in world units.</summary>
    public const float Apart = 1.4f;

    private const int Length = 36;
    private const float Size = 3;

    /// <param name="ways">The appearances of the dragon, in their order.</param>
    /// <param name="roars">The times at which the dragon spits sparks.</param>
    public static SceneObject Build(List<SerpentWay> ways, IEnumerable<double> roars, DragonLook look, ChinaPaints paints,
        IEnumerable<PlayedNote> notes, IReadOnlyList<double> blinks)
    {
        var dragon = new SceneObject("Great dragon");
        dragon.Add<Serpent>(body =>
        {
            body.ways = ways;
            body.apart = Apart;
        });
        var face = dragon.Part("Head", default).Part("Size", default);
        face.Transform.LocalScale = new(Size);
        DragonHead.Dress(face, look, paints, notes, blinks);
        var sparks = AddSparks(face, look);
        foreach (var roar in roars) dragon.CallsOnce(roar, sparks, nameof(sparks.Play));
        for (var i = 1; i <= Length; i++)
        {
            // The body is slim behind the head, then thick, and becomes thinner towards the tail.
            var share = (float)i / Length;
            var size = Size * MathF.Min(0.7f + 2.4f * share, 1.26f * MathF.Sqrt(1.02f - share));
            var piece = dragon.Part("Ring", default);
            DragonBody.AddRing(piece, size, Apart, look);
            // One piece of the belly is as long as two rings.
            if (i % 2 == 0) DragonBody.AddBelly(piece, size, 2 * Apart, look);
            DragonBody.AddFin(piece, size, i % 2 == 0 ? look.Mane : look.Tips);
            if (i is 8 or 21) DragonBody.AddLegs(piece, size, i == 8 ? 30 : -20, look, paints);
        }

        DragonBody.AddTail(dragon.Part("Tail", default), 0.9f * Size, look);
        return dragon;
    }

    private static ParticleSystem AddSparks(SceneObject face, DragonLook look) =>
        face.Part("Sparks", new(0, -0.2f, 1.2f), new(96, 0, 0)).Add<ParticleSystem>(sparks =>
        {
            sparks.SetLook(Mesh.Shape("Crystal 4"), look.Tips);
            sparks.SetEmitter(EmitterShape.Cone, new(0.6f));
            sparks.PlaysOnAwake = false;
            sparks.IsLooping = false;
            sparks.Duration = 0.7f;
            sparks.SetFlow(rate: 110, max: 80);
            sparks.SetStart(lifetime: new(0.4f, 0.9f), speed: new(24, 40), size: new(0.3f, 0.9f));
            sparks.Gravity = 3;
            sparks.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -1.6f, 0)]);
        });
}
