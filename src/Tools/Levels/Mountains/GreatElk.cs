using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of a giant elk that faces the approaching line.</summary>
/// <param name="Face">Material of the muzzle and the thin legs, its lightest fur. `Hide` is for the chest, `Coat` for the body, and `Shade` for the
/// beard.</param>
/// <param name="Snow">Material of the snow on the back.</param>
/// <param name="Horn">Material of the antlers.</param>
/// <param name="Rim">Material of the bright edge around the antlers, as if they were lit from behind; null for no edge.</param>
internal sealed record GreatElk(Material Face, Material Hide, Material Coat, Material Shade, Material Snow, Material Horn, Material Eyes, Material? Rim = null)
{
    private const string Antler = "0,-0.8 2.4,0.2 4.6,-0.2 7,0.6 9.2,2.6 10.6,5.8 9,5 9.2,7.9 7.6,6.2 7,9.3 5.6,6.8 4.4,9.2 3.8,6.2 2.4,7.2 2.4,4.4 1.1,2 0,0.9";

    // Outline of the tuft of fur below the throat.
    private const string Beard = "-1.5,0 1.5,0 1.7,-2.2 0.9,-2.6 0.7,-4.6 0.1,-3.6 -0.4,-5.4 -0.8,-3.2 -1.6,-3.6";

    /// <summary>Builds an elk that stands or walks.</summary>
    /// <param name="step">Seconds that each step takes.</param>
    /// <param name="swing">Angle in degrees by which the legs swing to both sides.</param>
    /// <param name="load">Things that the elk carries, with their positions.</param>
    /// <param name="horn">The horn that the elk blows; null if the elk has none.</param>
    /// <param name="aim">Angle in degrees by which the horn turns from the right towards the player.</param>
    /// <param name="slips">Time in seconds at which the legs slide apart, as if on ice. Null if the legs never slide.</param>
    public SceneObject Build(float step, float swing, IEnumerable<(Vector3 Place, SceneObject Thing)> load, SceneObject? horn = null, float aim = 50,
        double? slips = null)
    {
        var piece = new SceneObject("Great elk");
        foreach (var side in new[] { -1, 1 })
            foreach (var (behind, spread) in new[] { (-1.4f, 15), (8.4f, 10) })
            {
                var hip = piece.Part("Hip", new(3.4f * side, 13.4f, behind), new(0, 0, spread * side));
                if (slips is { } time) hip.Ticks(time, 0.6f, 1, new(0, 0, 28 * side));
                AddLeg(hip, behind < 0 ? side : -side);
            }

        var body = piece.Part("Body", default).Floats(0, step / 2, -1, new(0, 0.5f, 0));
        body.Solid("Sphere 12", new(0, 15.4f, 4), new(10.4f, 9.6f, 17), Coat);
        body.Solid("Sphere 12", new(0, 18.2f, 1.6f), new(8.8f, 7.6f, 9), Coat);
        body.Solid("Sphere 12", new(0, 19.4f, 2.4f), new(8, 6.4f, 9), Snow);
        body.Solid("Sphere 12", new(0, 15, -2.2f), new(7.6f, 8.6f, 6), Hide);
        foreach (var (place, thing) in load) body.Part("Load", place).Take(thing);
        AddHead(body.Part("Neck", new(0, 20.4f, -4.4f)).Sways(0, 2 * step, -1, new(3, 0, 4)), horn, new(0, aim, -8), 1.3f);
        return piece;

        void AddLeg(SceneObject hip, int ahead)
        {
            var leg = hip.Part("Leg", default).Sways(0, step, -1, new(swing * ahead, 0, 0));
            leg.Solid("Sphere 10", new(0, -1.8f, 0), new(3.6f, 8, 4.4f), Coat);
            leg.Solid("Cylinder 8", new(0, -8.4f, 0), new(1.5f, 8.6f, 1.5f), Face);
            leg.Solid("Sphere 8", new(0, -6.4f, -0.1f), new(2.1f, 2.3f, 2.1f), Face);
            leg.Solid("Cylinder 8", new(0, -12.9f, -0.2f), new(2.4f, 1.5f, 2.6f), Eyes);
        }
    }

    /// <summary>Builds an elk that sits, faces the player and blows a horn.</summary>
    /// <param name="chin">Angle in degrees by which the elk lifts its head.</param>
    public SceneObject Sitting(float step, SceneObject horn, float chin = 0)
    {
        var piece = new SceneObject("Sitting elk");
        piece.Solid("Sphere 12", new(0, 6.6f, 0.6f), new(13.4f, 14, 10.4f), Coat);
        piece.Solid("Sphere 12", new(0, 5.6f, -2.6f), new(8.6f, 10, 6), Hide);
        foreach (var side in new[] { -1, 1 })
        {
            Limb(new(4.6f * side, 2.6f, -1), new(6.4f * side, 2.4f, -8.6f), 3.6f, Coat);
            Limb(new(6.4f * side, 2.4f, -8.6f), new(6.6f * side, 2.5f, -9.8f), 4, Eyes);
            Limb(new(5.6f * side, 11, -2), new(side < 0 ? -1.8f : 5, 8.4f, -8.4f), 2.6f, Coat);
        }

        AddHead(piece.Part("Neck", new(0, 16.4f, -2.8f), new(chin, 0, 0)).Sways(0, step, -1, new(3, 0, 4)), horn, default, 1);
        return piece;

        void Limb(Vector3 from, Vector3 to, float width, Material fur) =>
            piece.Solid("Cylinder 10", (from + to) / 2, new(width, Vector3.Distance(from, to), width), fur).Transform.LocalRotation =
                Maths.LookRotation(to - from) * Maths.FromEuler(new(90, 0, 0));
    }

    /// <summary>Builds the flat outline of a sitting elk with a horn. The outline lies on the ground and points ahead.</summary>
    public static SceneObject ShadowOfSitting(Material shadow)
    {
        var piece = new SceneObject("Shadow of an elk");
        piece.Sheet("-6,0 6,0 7,4 6,9 3.6,13 1.9,14 2,20.4 -2,20.4 -1.9,14 -3.6,13 -6,9 -7,4", default, 1, 0.01f, shadow);
        piece.Sheet("0.6,9.4 9,11.6 12,14.6 14.6,13.6 13.6,10.6 9.6,9.6 0.6,8.4", default, 1, 0.01f, shadow);
        piece.Sheet(Antler, new(1.1f, 0, 18.3f), 1, 0.01f, shadow);
        piece.Sheet(Antler, new(-1.1f, 0, 18.3f), 1, 0.01f, shadow).Transform.LocalScale *= new Vector3(-1, 1, 1);
        return piece;
    }

    /// <summary>Adds a head that blows a horn. The origin is the neck joint.</summary>
    /// <param name="tilt">Rotation of the horn in degrees.</param>
    public void AddHead(SceneObject neck, SceneObject? horn, Vector3 tilt, float size)
    {
        var head = neck.Part("Head", default);
        head.Transform.LocalScale = new(size);
        if (horn != null)
        {
            horn.Transform.LocalScale = new(Math.Min(1, 1 / size));
            head.Part("Mouth", new(0.6f, -7, -6), tilt).Take(horn);
        }

        foreach (var side in new[] { -1, 1 })
        {
            head.Board(Antler, new(1.1f * side, 1.9f, 0), 0.88f * side, 1, 0.8f, Horn);
            if (Rim is not null) head.Board(Antler, new(1.1f * side, 1.8f, 0.5f), 0.93f * side, 1.08f, 0.1f, Rim);
            head.Solid("Sphere 8", new(3.3f * side, 0.9f, -0.7f), new(3.4f, 1.5f, 0.9f), Coat, new(0, 0, 14 * side));
            head.Solid("Sphere 8", new(3.3f * side, 0.8f, -1), new(2.3f, 0.8f, 0.7f), Face, new(0, 0, 14 * side));
            head.Solid("Sphere 8", new(1.5f * side, -0.5f, -2.5f), new(1.3f, 1.4f, 1), Snow);
            head.Solid("Sphere 8", new(1.4f * side, -0.6f, -2.9f), new(0.75f, 0.9f, 0.6f), Eyes);
            head.Solid("Sphere 8", new(1.3f * side, -5.3f, -7), new(1.1f, 0.8f, 0.8f), Eyes, new(0, 0, 24 * side));
        }

        head.Solid("Sphere 12", new(0, 0, -0.6f), new(4.6f, 4.6f, 4.6f), Hide);
        // The bridge of the nose slants down to a bulging muzzle.
        head.Solid("Turned 0,0 2,0.4 1.75,3 2,5 2.4,7 0,8", new(0, 0.2f, -0.8f), Vector3.One, Hide, new(-140, 0, 0));
        head.Solid("Sphere 12", new(0, -5.6f, -5), new(5.6f, 4.6f, 4.8f), Face);
        head.Solid("Sphere 10", new(0, -7.3f, -4.3f), new(3.8f, 2, 3.4f), Shade);
        head.Board(Beard, new(0, -6.6f, -2.6f), 1, 1, 1, Shade);
    }
}
