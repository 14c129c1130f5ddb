using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// A clock with a face, which looks towards -z. Its dial has a radius of 9.5 units. The hub is the nose, and the hands are a moustache. Set the size of
/// <see cref="Piece"/>, and add motions to its parts.
/// </summary>
internal sealed partial class ChaosFace
{
    public const int Hours = 12;

    /// <summary>The radii of the case and of the dial.</summary>
    public const float CaseRadius = 11.5f, DialRadius = 9.5f;

    // The radius of the face within the ring of hours.
    private const float Inner = 6.7f;

    /// <summary>The halves of the moustache. The bodies are hulls: for each ellipse the z and y of its middle, and half its width and height.</summary>
    public const string LongCurl = "0.3,0,0.4,0.4 1.3,-0.75,0.75,0.7 2.8,-1.1,0.8,0.7 4.2,-0.6,0.55,0.5 5.1,0.5,0.35,0.32 5.2,1.5,0.12,0.12";
    public const string ShortCurl = "0.3,0,0.45,0.45 1.2,-0.75,0.85,0.8 2.4,-1,0.9,0.75 3.4,-0.4,0.6,0.5 3.9,0.6,0.14,0.14";

    private const string Brow = "-1.9,-0.25,0.2,0.16 -1,0.2,0.42,0.36 0.4,0.3,0.48,0.42 1.9,-0.2,0.3,0.2";
    private const string Grin = "-1.9,0.75,0.2,0.2 -1.1,0.1,0.26,0.26 0,-0.15,0.28,0.28 1.1,0.1,0.26,0.26 1.9,0.75,0.2,0.2";

    // The scale of the open mouth while it is shut. It is hidden behind the smile then.
    private static readonly Vector3 Shut = new(0.4f, 0.08f, 0.3f);

    private static readonly Vector3 Upright = new(-90, 0, 0);

    private readonly ClockPaints paints;

    // The outermost of the parents that make the body grow.
    private SceneObject grown;

    public ChaosFace(ClockPaints paints)
    {
        this.paints = paints;
        Piece = new("Face clock");
        Body = Piece.Part("Body", default);
        Head = Piece.Part("Head", default);
        grown = Body;
        Load = Body.Part("Load", default);
        Dial = Load.Part("Dial", default);
        AddDial();
        Eyes = [AddEye(-1), AddEye(1)];
        Moustache = AddMoustache();
        Mouth = Head.Part("Mouth", new(0, -3.7f, -3));
        Smile = Mouth.Part("Smile", default);
        Smile.Solid("Hull " + Grin, default, Vector3.One, paints.Pen, new(0, 90, 0));
        Open = AddOpenMouth();
    }

    public SceneObject Piece { get; }

    /// <summary>The dial, and everything that grows with it.</summary>
    public SceneObject Body { get; }

    /// <summary>The part of the body that disappears when the clock bursts.</summary>
    public SceneObject Load { get; }

    /// <summary>The eyes, the nose, the moustache and the mouth.</summary>
    public SceneObject Head { get; }

    /// <summary>The case, the hours and the skin of the face, which are drawn as a whole.</summary>
    public SceneObject Dial { get; }

    /// <summary>The left eye, as the onlooker sees it, and the right one.</summary>
    public Eye[] Eyes { get; }

    /// <summary>The hands, which curl to both sides of the nose.</summary>
    public SceneObject Moustache { get; }

    public SceneObject Mouth { get; }
    public SceneObject Smile { get; }

    /// <summary>The open mouth. It is too small to be visible until <see cref="Sings"/> enlarges it.</summary>
    public SceneObject Open { get; }

    /// <summary>Returns the outline of a twelfth of a ring around the point (0, -middle). `gap` is its distance from its neighbours.</summary>
    public static string Sector(float inner, float outer, float middle, float gap)
    {
        var corners = new List<string>();
        foreach (var i in new[] { -2, -1, 0, 1, 2 }) corners.Add(Point(outer, i));
        if (inner <= gap) corners.Add(Point(gap, 0));
        else foreach (var i in new[] { 2, 0, -2 }) corners.Add(Point(inner, i));
        return string.Join(' ', corners);

        string Point(float radius, int step)
        {
            var angle = step * (MathF.PI / 24 - gap / radius / 4);
            return FormattableString.Invariant($"{radius * MathF.Sin(angle):0.###},{radius * MathF.Cos(angle) - middle:0.###}");
        }
    }

    // Adds the enamel plate of an hour with its golden frame and its numeral, to a part whose origin is the middle of the clock.
    private void AddPlate(SceneObject parent, int hour)
    {
        const float middle = (DialRadius + Inner) / 2, frame = 0.14f, size = 0.22f;
        var plate = parent.Part("Place", default, new(0, 0, -30 * hour)).Part("Hour", new(0, middle, -1.4f));
        plate.Board(Sector(Inner + frame, DialRadius - frame, middle, 0.4f), default, 1, 1, 0.3f, paints.Trim);
        plate.Board(Sector(Inner + 2 * frame, DialRadius - 2 * frame, middle, 0.72f), new(0, 0, -0.2f), 1, 1, 0.2f, paints.Enamel);
        plate.Solid(ChaosNumeral.Shape(hour), new(0, 0, -0.32f), new(size, 1, size), paints.Pen, Upright);
    }

    private void AddDial()
    {
        Dial.Add<StaticObjectsContainer>();
        Dial.Solid("Torus 32", default, new(2 * CaseRadius, 10, 2 * CaseRadius), paints.Case, Upright);
        Dial.Solid("Cylinder 32", new(0, 0, -0.7f), new(2 * DialRadius, 1.2f, 2 * DialRadius), paints.Socket, Upright);
        foreach (var (inner, outer) in new[] { (DialRadius - 0.1f, DialRadius + 0.55f), (Inner - 0.5f, Inner) })
            Dial.Board(Motifs.Ring(inner / outer, sides: 40), new(0, 0, -1.5f), outer, outer, 0.4f, paints.Trim);
        for (var hour = 0; hour < Hours; hour++) AddPlate(Dial, hour);
        Dial.Solid("Sphere 32", new(0, 0, -1), new(12.5f, 12.5f, 5), paints.Skin);
        foreach (var side in new[] { -1, 1 })
            Dial.Part("Cheek", new(4.1f * side, -1.9f, -2.7f), new(0, 20 * side, 0)).Solid("Sphere 12", default, new(2.3f, 1.7f, 0.7f), paints.Blush);
    }

    private Eye AddEye(int side)
    {
        var eye = Head.Part("Eye", new(2.45f * side, 1.7f, -3.1f));
        eye.Solid("Sphere 20", default, new(4.4f, 4.9f, 2.4f), paints.White);
        var look = eye.Part("Look", new(0, -0.2f, -0.9f));
        look.Solid("Sphere 16", default, new(2.7f, 2.9f, 0.9f), paints.Iris);
        look.Solid("Sphere 12", new(0, 0, -0.25f), new(1.7f, 1.9f, 0.7f), paints.Pen);
        look.Solid("Sphere 8", new(0.45f, 0.6f, -0.5f), new(0.75f, 0.75f, 0.4f), paints.White);
        var lid = eye.Part("Lid", new(0, 1.5f, 0.35f));
        lid.Solid("Sphere 20", default, new(4.9f, 4.3f, 2.8f), paints.Lid);
        var brow = eye.Part("Brow", new(0.1f * side, 3.1f, -0.7f), new(0, 0, -8 * side));
        brow.Solid("Hull " + Brow, default, Vector3.One, paints.Hair, new(0, 90 * side, 0));
        return new(side, eye, look, lid, brow);
    }

    private SceneObject AddMoustache()
    {
        var moustache = Head.Part("Moustache", new(0, -0.9f, -3.9f));
        moustache.Add<StaticObjectsContainer>();
        moustache.Part("Long hand", default).Solid("Hull " + LongCurl, default, Vector3.One, paints.Hair, new(0, 90, 0));
        moustache.Part("Short hand", default).Solid("Hull " + ShortCurl, default, Vector3.One, paints.Hair, new(0, -90, 0));
        Head.Part("Nose", new(0, -0.5f, -4.2f)).Solid("Sphere 14", default, new(2.1f, 2.1f, 1.8f), paints.Case);
        return moustache;
    }

    private SceneObject AddOpenMouth()
    {
        var open = Mouth.Part("Open", new(0, 0, -0.1f));
        open.Solid("Sphere 24", default, new(3.4f, 3, 1.4f), paints.Pen);
        open.Solid("Sphere 16", new(0, -0.75f, -0.4f), new(2, 1.2f, 0.9f), paints.Tongue);
        open.Solid("Cube", new(0, 1.05f, -0.6f), new(1.5f, 0.6f, 0.3f), paints.White);
        open.Transform.LocalScale = Shut;
        return open;
    }

    /// <param name="Side">-1 for the left eye, as the onlooker sees it; 1 for the right one.</param>
    /// <param name="Look">The iris with the pupil.</param>
    public sealed record Eye(int Side, SceneObject Ball, SceneObject Look, SceneObject Lid, SceneObject Brow);
}
