using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The parts of the theatre's hero, an elephant of painted tin, and of his tuba. Each picture puts them together in another pose. They face -z.
/// </summary>
/// <param name="notes">The notes of the tuba. They swell his cheeks and the bell.</param>
internal sealed class ParkElephant(ParkPaints paints, IReadOnlyList<PlayedNote> notes, IReadOnlyList<PlayedNote> beats)
{
    /// <summary>Adds a round part of the body.</summary>
    public void AddBall(SceneObject part, Vector3 place, Vector3 size) => part.Solid("Sphere 36", place, size, paints.Hide);

    /// <summary>Adds a round body in a red coat with golden braids.</summary>
    /// <param name="aside">The position of the row of buttons: -1 is the left edge, 1 is the right one.</param>
    public void AddCoat(SceneObject part, Vector3 place, Vector3 size, float aside = 0)
    {
        part.Solid("Sphere 48", place, size, paints.Coat);
        var braids = part.Part("Braids", place);
        braids.Add<StaticObjectsContainer>();
        foreach (var height in new[] { -0.42f, -0.14f, 0.14f, 0.42f })
        {
            var share = 1.006f * MathF.Sqrt(1 - height * height);
            braids.Solid("Cylinder 48", new(0, height * size.Y / 2, 0), new(share * size.X, 0.034f * size.Y, share * size.Z), paints.Braid);
            var (sin, cos) = (aside, MathF.Sqrt(1 - aside * aside));
            foreach (var side in Pages.Sides)
                braids.Solid("Sphere 14", new((share / 2 * sin + 0.07f * side) * size.X, height * size.Y / 2, -share * size.Z / 2 * cos),
                    new(0.075f * size.Y), paints.Brass);
        }
    }

    /// <summary>Adds an upright seam with rivets to a round part of the body.</summary>
    /// <param name="aside">The position of the seam: -1 is the left edge, 1 is the right one.</param>
    public void AddSeam(SceneObject part, Vector3 place, Vector3 size, float aside = 0)
    {
        const float above = 1.008f;
        const int rivets = 7;
        var seam = part.Part("Seam", place + new Vector3(aside * size.X / 2, 0, 0));
        seam.Add<StaticObjectsContainer>();
        var (high, deep, wide) = (above * MathF.Sqrt(1 - aside * aside) * size.Y, above * MathF.Sqrt(1 - aside * aside) * size.Z, 0.016f * size.X);
        seam.Solid("Cylinder 48", default, new(high, wide, deep), paints.Seam, new(0, 0, 90));
        for (var i = 0; i <= rivets; i++)
        {
            var (sin, cos) = MathF.SinCos(1.4f * i / rivets);
            seam.Solid("Sphere 8", new(2.4f * wide, sin * high / 2, -0.98f * cos * deep / 2), new(2 * wide), paints.Seam);
        }
    }

    /// <summary>Adds an ear that flaps on each beat.</summary>
    /// <param name="side">1 if the ear points to the right, -1 if it points to the left.</param>
    public void AddEar(SceneObject head, Vector3 place, float size, int side, float turn = 0, bool isBack = false)
    {
        var ear = head.Part("Ear", place, new(0, 0, turn)).Answers(beats, flap => (flap.turn, flap.release) = (new(0, 24 * side, 5 * side), 0.5f)).Scaled(size);
        ear.Solid("Sphere 28", new(0.46f * side, 0.08f, 0), new(1, 0.98f, 0.16f), paints.Hide);
        ear.Solid("Sphere 28", new(0.4f * side, -0.26f, 0), new(0.72f, 0.9f, 0.15f), paints.Hide, new(0, 0, 14 * side));
        if (isBack) return;
        ear.Solid("Sphere 28", new(0.45f * side, -0.08f, -0.06f), new(0.72f, 1.02f, 0.14f), paints.Pink, new(0, 0, 10 * side));
    }

    /// <summary>Adds a head that faces the player, 8 units wide. His trunk begins at (0, -0.6, -3.4).</summary>
    /// <param name="brow">The angle of the right brow in degrees. A positive angle looks worried, a negative one looks strained.</param>
    /// <param name="look">The rotation of the head in degrees.</param>
    public SceneObject AddHead(SceneObject part, Vector3 place, float size, float brow, Vector3 look, params ReadOnlySpan<double> swells)
    {
        var head = part.Part("Head", place, look).Scaled(size);
        var skull = new Vector3(8, 8, 7);
        AddBall(head, default, skull);
        AddSeam(head, default, skull);
        AddCap(head);
        foreach (var side in Pages.Sides)
        {
            AddEar(head, new(2.8f * side, 0.6f, 0.4f), 7.4f, side);
            AddEye(head, new(1.75f * side, 0.95f, -3.1f), 1, -brow * side);
            var cheek = head.Part("Cheek", new(1.9f * side, -1.7f, -1.6f)).Scales(new(1.12f), swells)
                .Part("Blows", default).Answers(notes, static blow => (blow.stretch, blow.attack, blow.release) = (new(1.2f), 0.04f, 0.5f));
            AddBall(cheek, default, new(4.4f, 4, 4));
            cheek.Solid("Sphere 32", new(0.5f * side, -0.05f, -0.35f), new(2.5f, 2.3f, 3.46f), paints.Pink);
        }

        return head;
    }

    // Adds the round cap of a bandsman.
    private void AddCap(SceneObject head)
    {
        var cap = head.Part("Cap", new(0.9f, 3.5f, -0.4f), new(-6, 0, -13));
        cap.Solid("Cylinder 48", new(0, 1.1f, 0), new(4, 1.8f, 3.8f), paints.Coat);
        foreach (var height in new[] { 0.2f, 1.9f }) cap.Solid("Cylinder 48", new(0, height, 0), new(4.2f, 0.4f, 4), paints.Braid);
        cap.Solid("Sphere 18", new(0, 2.4f, 0), new(0.9f), paints.Brass);
    }

    /// <summary>Adds a small black eye below a thick brow.</summary>
    public void AddEye(SceneObject head, Vector3 place, float size, float brow)
    {
        var eye = head.Part("Eye", place).Scaled(size);
        eye.Solid("Sphere 16", default, new(0.74f, 0.86f, 0.5f), paints.Ink);
        eye.Solid("Sphere 16", new(0, 1, 0.1f), new(1.6f, 0.4f, 0.6f), paints.Ink, new(0, 0, brow));
    }

    /// <summary>Adds a leg that hangs down from the hip.</summary>
    public void AddLeg(SceneObject hip, float length, float width, bool hasSole = false)
    {
        hip.Solid("Cylinder 40", new(0, -length / 2, 0), new(0.86f * width, length, 0.86f * width), paints.Hide);
        hip.Solid("Cylinder 40", new(0, 0.3f * width - length, 0), new(0.92f * width, 0.06f * width, 0.92f * width), paints.Seam);
        hip.Solid("Sphere 40", new(0, -length, 0), new(1.04f * width, 0.5f * width, 1.04f * width), paints.Hide);
        for (var toe = -1; toe <= 1; toe++)
            hip.Solid("Sphere 16", new(0.3f * width * toe, -length, width * (0.07f * toe * toe - 0.46f)), new(0.27f * width), paints.Ivory);
        if (hasSole) hip.Solid("Sphere 32", new(0, -length - 0.13f * width, 0), new(0.78f * width, 0.3f * width, 0.78f * width), paints.Pink);
    }

    /// <summary>Adds a trunk of tin rings.</summary>
    public void AddTrunk(SceneObject part, float first, float end, params ReadOnlySpan<Vector3> way)
    {
        // The distance of two rings as a share of their width, and the width from which the rings need more corners.
        const float gap = 0.3f, wide = 2.4f;
        var points = Outlines.Curve(way);
        var trunk = part.Part("Trunk", default);
        trunk.Add<StaticObjectsContainer>();
        var length = points.Zip(points.Skip(1), Vector3.Distance).Sum();
        var (gone, last) = (0f, points[0]);
        for (var i = 1; i < points.Length; i++)
        {
            gone += Vector3.Distance(points[i - 1], points[i]);
            var width = float.Lerp(first, end, gone / length);
            if (Vector3.Distance(last, points[i]) < gap * width) continue;
            AddRing(i, width);
            last = points[i];
        }

        // The neighbours of a ring hide all of it except for a belt. Only the first and the last one need to be whole.
        void AddRing(int at, float width)
        {
            var isWhole = last == points[0] || Vector3.Distance(points[at], points[^1]) < gap * width;
            var ring = trunk.Solid($"{(isWhole ? "Sphere" : "Belt")} {(width > wide ? 26 : 16)}", points[at], new(width), paints.Hide);
            if (!isWhole) Point(ring, points[at + 1] - points[at - 1]);
        }
    }

    /// <summary>Adds a bent pipe. It consists of straight pieces, which are short where it bends.</summary>
    public void AddPipe(SceneObject part, float width, Material paint, params ReadOnlySpan<Vector3> way)
    {
        // The largest angle between two pieces, in radians.
        const float bend = 0.16f;
        var points = Outlines.Curve(way);
        var pipe = part.Part("Pipe", default);
        pipe.Add<StaticObjectsContainer>();
        // All pieces are rotated alike about their own axes. Otherwise, their reflections would not fit together.
        var isUpright = points.Zip(points.Skip(1), static (from, to) => Vector3.Normalize(to - from)).Any(static way => MathF.Abs(way.Y) > 0.9f);
        var side = isUpright ? Vector3.UnitZ : Vector3.UnitY;
        var first = 0;
        for (var i = 1; i < points.Length; i++)
        {
            if (i < points.Length - 1 && Angle(points[first + 1] - points[first], points[i + 1] - points[i]) < bend) continue;
            var piece = points[i] - points[first];
            var (along, across) = (Vector3.Normalize(piece), Vector3.Normalize(Vector3.Cross(piece, side)));
            var away = Vector3.Cross(across, along);
            var shape = first == 0 || i == points.Length - 1 ? "Cylinder 16" : "Tube 16";
            var size = new Vector3(width, piece.Length() + 0.5f * bend * width, width);
            pipe.Solid(shape, (points[first] + points[i]) / 2, size, paint).Transform.LocalRotation =
                Quaternion.CreateFromRotationMatrix(new(across.X, across.Y, across.Z, 0, along.X, along.Y, along.Z, 0, away.X, away.Y, away.Z, 0, 0, 0, 0, 1));
            first = i;
        }

        static float Angle(Vector3 one, Vector3 other) => MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(one), Vector3.Normalize(other)), -1, 1));
    }

    // Rotates an object so that its y axis points along `way`.
    private static void Point(SceneObject thing, Vector3 way)
    {
        way = Vector3.Normalize(way);
        var axis = Vector3.Cross(Vector3.UnitY, way);
        if (axis.Length() > 0.001f) thing.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(way.Y));
    }

    /// <summary>Adds the bell of the tuba, which swells with each note. Returns the middle of its mouth, whose y axis points out of the bell.</summary>
    /// <param name="outside">The paint of the outside. Without it, the bell is of brass.</param>
    public SceneObject AddBell(SceneObject part, Vector3 place, Vector3 way, float radius, Material? outside = null)
    {
        var turned = part.Part("Bell", place);
        Point(turned, way);
        var bell = turned.Part("Blows", default)
            .Answers(notes, static blow => (blow.stretch, blow.attack, blow.release) = (new(1.12f, 1.06f, 1.12f), 0.05f, 0.45f)).Scaled(radius);
        bell.Solid("Turned 0,0 0.26,0 0.3,0.4 0.4,0.8 0.6,1.15 0.98,1.5 0.98,1.56 0,1.56", default, Vector3.One, outside ?? paints.Brass);
        bell.Solid("Cylinder 48", new(0, 1.54f, 0), new(2.06f, 0.13f, 2.06f), paints.Brass);
        bell.Solid("Cylinder 48", new(0, 1.56f, 0), new(1.74f, 0.12f, 1.74f), paints.Throat);
        return bell.Part("Mouth", new(0, 1.6f, 0));
    }

    /// <summary>Adds a loose rivet: a round head on a short pin.</summary>
    public static void AddRivet(SceneObject part, float size, Material paint)
    {
        part.Solid("Sphere 20", default, new(size, 0.7f * size, size), paint);
        part.Solid("Cylinder 16", new(0, -0.6f * size, 0), new(0.4f * size, 1.1f * size, 0.4f * size), paint);
    }
}
