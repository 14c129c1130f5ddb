using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Paper objects that unfold, open, fly and shine. Put them on a spot with a yaw of 0 unless their comment says otherwise. Times are seconds of the
/// song.
/// </summary>
internal static class PaperFolds
{
    private const float Thickness = 0.1f;

    /// <summary>A ground of triangles that turn over at `time`, in a wave from the origin of the piece, and end up `rise` units higher.</summary>
    /// <param name="from">The near left corner, relative to the piece.</param>
    /// <param name="bottoms">The materials of the lower side. Each pair colours a star of six triangles.</param>
    public static SceneObject Sheets(double time, Vector2 from, Vector2 to, float side, float rise, Material[] tops, Material[] bottoms)
    {
        var piece = new SceneObject("Land");
        var (depth, size) = (side * MathF.Sqrt(0.75f), side / MathF.Sqrt(0.75f));
        for (var row = 0; from.Y + row * depth < to.Y; row++)
            for (var column = 0; from.X + column * side / 2 < to.X; column++)
            {
                var isTipAhead = (row + column) % 2 == 0;
                var place = new Vector3(from.X + column * side / 2, 0, from.Y + (row + (isTipAhead ? 1 : 2) / 3f) * depth);
                var sheet = piece.Part("Place", place, new(0, isTipAhead ? -90 : 90, 0)).Part("Sheet", default);
                var number = row * 31 + column;
                // The lower side, with its edge, has to stay hidden until the triangle turns over.
                Face(sheet, -Thickness / 2, 0.955f, bottoms[(2 * StarAt(column, row, isTipAhead) + (isTipAhead ? 0 : 1)) % bottoms.Length]);
                // The nearest rows have one colour, so that the edge of the ground does not stand out.
                Face(sheet, Thickness / 2, 0.985f, row < 3 ? tops[0] : Pick(tops, number, 72));
            }

        piece.Add<PaperGround>(wave =>
        {
            wave.TriggerTime = (float)time;
            wave.animationHolderName = "Sheet";
            wave.moveY = rise;
            wave.moveYDuration = 0.22f;
            wave.rotateDuration = 0.55f;
            wave.delayPerUnit = 0.018f;
            wave.endRotQuaternion = Maths.FromEuler(new(180, 0, 0));
        });
        return piece;

        void Face(SceneObject sheet, float height, float share, Material material) =>
            sheet.Solid("Prism 3", new(0, height, 0), new(size * share, Thickness, size * share), material);

        // Returns a number for the star that a triangle belongs to. One of the triangle's corners is the centre of the star.
        static int StarAt(int column, int row, bool isTipAhead)
        {
            foreach (var (aside, ahead) in isTipAhead ? [(-1, 0), (1, 0), (0, 1)] : new[] { (-1, 1), (1, 1), (0, 0) })
            {
                var (x, y) = (column + aside, row + ahead);
                var along = (x - y - 1) / 2;
                if ((along - y) % 3 == 0) return (int)(Parts.Any(along * 37 + y, 71) * 97);
            }

            return 0;
        }

        static Material Pick(Material[] materials, int number, int kind) => materials[(int)(Parts.Any(number, kind) * 0.999f * materials.Length)];
    }

    /// <summary>A paper ridge on the horizon that rises part by part from the middle outwards. The ridge moves with the camera.</summary>
    /// <param name="sinks">The time at which the ridge sinks out of sight.</param>
    public static SceneObject Ridge(double time, double sinks, Material paper)
    {
        const float distance = 76, foot = -31, apart = 3.8f, lower = 18;
        const int pairs = 18;
        var piece = new SceneObject("Ridge");
        piece.Add<Backdrop>();
        var ridge = piece.Part("Sinks", default).Leaves(sinks, new(0, -lower, 0));
        var parts = new List<PaperCutBackground.PaperCutPart>();
        for (var i = 0; i < pairs; i++)
            foreach (var side in i == 0 ? (ReadOnlySpan<int>)[1] : [-1, 1])
            {
                // The ridge curves around the player, because wide windows would show the ends of a straight one.
                var (angle, height) = (side * i * apart, 7.5f + 5 * Parts.Any(i, side + 75));
                var (stands, lies) = (Maths.FromEuler(new(0, angle, 0)), Maths.FromEuler(new(100, angle, 0)));
                var part = ridge.Part("Paper", Vector3.Transform(new(0, foot, distance - i % 2), stands));
                part.Wedge(height, height * (1.4f + 1.2f * Parts.Any(i, side + 77)), paper, isTipOut: true);
                part.Transform.LocalRotation = lies;
                parts.Add(new(part.Transform, (float)time + i * 0.08f, stands, lies));
            }

        // The animation stops when the first part of the list has risen, so that part has to be the last one to rise.
        parts.Reverse();
        piece.Add<PaperCutBackground>(folding =>
        {
            folding.TriggerTime = (float)time;
            folding.RotationPartSpeed = 5;
            folding.paperParts = [.. parts];
        });
        return piece;
    }

    /// <summary>Makes pieces of paper unfold in the air behind a flying object, along its path and `below` units under it.</summary>
    public static void Trail(this SceneObject flight, double time, float seconds, int count, float size, float below, Material light, Material dark)
    {
        var way = flight.Get<BezierPath>()!;
        way.UpdatePointsSpace();
        way.CalculatePoints();
        var trail = flight.Part("Trail", default);
        for (var i = 0; i < count; i++)
        {
            var sheet = trail.Part("Sheet", way.GetPositionByTime(seconds * (i + 1) / (count + 1)) + new Vector3(0, 0.6f * MathF.Sin(i * 1.1f) - below, 0));
            sheet.Wedge(size, size * 0.9f, i % 2 == 0 ? light : dark, isTipOut: true);
            sheet.Add<PaperPiece>(piece =>
                (piece.startQuaternion, piece.endQuaternion) = (Maths.FromEuler(new(150, 90, 0)), Maths.FromEuler(new(30, 0, i % 2 == 0 ? 25 : 205))));
        }

        var line = trail.Add<PaperLine>(line => line.target = flight.Child("Flock")!.Transform);
        var start = trail.Add<TimeAnimator>(start =>
        {
            start.TriggerTime = (float)time;
            start.DisableRendB4Anim = true;
        });
        start.OnTriggered.Wire(line, nameof(PaperLine.StartLine));
        start.OnReseted.Wire(line, nameof(PaperLine.StopLine));
    }

    /// <summary>A row of flaps along the path that open one after another, away from the path. The spot needs the yaw of the path.</summary>
    public static SceneObject Flaps(double time, int count, float every, float apart, bool isLeft, Material light, Material dark)
    {
        var piece = new SceneObject("Flaps");
        var parts = new PaperLineOpening.PaperPart[count];
        for (var i = 0; i < count; i++)
        {
            var flap = piece.Part("Flap", new(0, 0, i * apart), new(0, isLeft ? 90 : -90, 0)).Part("Hinge", default, new(14, 0, 0));
            flap.Wedge(1.5f, apart * 0.95f, i % 2 == 0 ? light : dark, isTipOut: true);
            parts[i] = new(flap.Transform, Maths.FromEuler(new(-78, 0, 0)), every);
        }

        // The string that holds the flaps.
        piece.Solid("Cube", new(0, 0, (count - 1) * apart / 2), new(0.12f, 0.12f, count * apart), light);
        var opening = piece.Add<PaperLineOpening>(opening => opening.parts = parts);
        Moment(piece, time, nameof(PaperLineOpening.Play), nameof(PaperLineOpening.Restart), opening);
        return piece;
    }

    /// <summary>A fan over the path that opens to an arch. Its spot can have any yaw.</summary>
    /// <param name="breadth">The width of the paper from the inner rim to the outer one, in world units.</param>
    /// <param name="foot">The distance from the piece down to the ground, in world units.</param>
    /// <param name="closes">The time at which the fan closes again and sinks into the ground, or null if the arch stays.</param>
    public static SceneObject Arch(double time, float radius, float breadth, float foot, double? closes, params Material[] papers)
    {
        const int blades = 13;
        const float spread = 166, folded = -spread / 2 - 24, seconds = 0.9f, closing = 0.4f;
        var piece = new SceneObject("Arch");
        const float below = 0.8f;
        var length = (radius + breadth / 2) * spread / blades * Maths.Radians;
        var sheets = (int)MathF.Round((foot - below) / length);
        var sheet = (foot - below) / sheets;
        // The folded fan is hidden until it opens.
        var comes = piece.Part("Comes", default).Comes(time - 0.1, new(0, -0.1f, 0), 0.1f);
        if (closes is { } falls) comes = comes.Part("Sinks", default).Leaves(falls + closing, new(0, -foot, 0), closing, Ease.InOutCubic);
        var fan = comes.Part("Fan", new(0, -below, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var leg = piece.Part("Leg", new(side * radius, -foot, 0)).Flows(side < 0 ? time + 0.3 : time - 0.4, 0.4f, isUpwards: true);
            if (closes is { } sinks) leg = leg.Part("Sinks", default).Shrinks(side < 0 ? sinks : sinks + closing, new(1, 0.01f, 1), closing);
            for (var i = 0; i < sheets; i++)
                leg.Solid("Cube", new(0, (i + 0.5f) * sheet, 0), new(breadth, sheet, Thickness), papers[(sheets - i) % papers.Length]);
        }

        var tracks = new (string, string, (float, float)[])[blades];
        var (closed, opened) = (new (string, string, (float, float)[])[blades], new (string, string, (float, float)[])[blades]);
        for (var i = 0; i < blades; i++)
        {
            var (name, angle) = ($"Blade {i}", spread * (i / (blades - 1f) - 0.5f));
            var blade = fan.Part(name, new(0, 0, i * 0.02f), new(0, 0, folded));
            if (closes is { } folds) blade = blade.Part("Closes", default).Ticks(folds, closing, 1, new(0, 0, folded - angle), Ease.InOutSine);
            blade.Solid("Cube", new(0, radius, 0), new(length * 1.05f, breadth, Thickness), papers[i % papers.Length]);
            (closed[i], opened[i]) = ((name, Turn, [(0, folded)]), (name, Turn, [(0, angle)]));
            tracks[i] = (name, Turn, [(0, folded), (seconds * (0.3f + 0.5f * i / blades), angle + 5), (seconds, angle)]);
        }

        var (idle, open, done) = (Clips.Of("idle", 1, closed), Clips.Of("Open", seconds, tracks), Clips.Of("Opened", 1, opened));
        open.IsLooping = false;
        fan.Add<Animator>(animator => animator.States = Clips.States(idle, ("playState", 1, open), ("playState", 2, done)));
        var arch = piece.Add<PaperArc>(arch => arch.animator = fan.Get<Animator>()!);
        Moment(piece, time, nameof(PaperArc.Play), nameof(PaperArc.Stop), arch).OnInitTriggered.Wire(arch, nameof(PaperArc.SetToEndAnimationState));
        return piece;
    }

    /// <summary>Folds a flower that opens at `time`, with a cup of petals for each kind of paper, from the outside to the inside.</summary>
    /// <param name="size">The radius of the flower in world units.</param>
    public static void Lotus(SceneObject place, double time, float size, params ReadOnlySpan<Material> papers)
    {
        const int petals = 8;
        var flower = place.Part("Opens", default).Grows(time, 0.6f);
        for (var ring = 0; ring < papers.Length; ring++)
        {
            var width = size * (2 - 0.62f * ring);
            var height = size * (0.5f + 0.18f * ring);
            flower.Solid($"Petals {petals - ring}", new(0, height / 2, 0), new(width, height, width), papers[ring], new(0, 25 * ring, 0));
        }
    }

    /// <summary>A crumpled paper ball that is thrown with `speed` and passes through all objects.</summary>
    public static SceneObject Ball(double time, float size, Vector3 speed, Material paper)
    {
        // `PaperBall` applies its force for 1/50 second, so the force has to be 50 times the speed.
        const float force = 50;
        var piece = new SceneObject("Ball");
        var ball = piece.Part("Ball", default);
        foreach (var turn in new[] { 0, 37 }) ball.Solid("Crystal 5", default, new(size, size * 1.1f, size), paper, new(turn, turn * 2, turn));
        ball.Add<Body>(body => body.AngularVelocity = new(4, 0, 3));
        var thrown = ball.Add<PaperBall>(ball => ball.force = speed * force);
        Moment(piece, time, nameof(PaperBall.Play), nameof(PaperBall.Stop), thrown).RetriggerOnCheckpoints = false;
        return piece;
    }

    /// <summary>A lamp that follows the line's head between two times.</summary>
    public static SceneObject HeadLamp(double from, double to, Color color, float power)
    {
        var piece = new SceneObject("Lamp");
        var light = piece.Part("Light", new(0, 3, 0)).Add<Light>(light =>
        {
            light.Kind = LightKind.Point;
            light.Color = color;
            light.Range = 15;
        });
        var lamp = piece.Add<PaperHeadLight>(lamp =>
        {
            lamp.pointLight = light;
            lamp.LightPower = power;
            lamp.LightPowerUpDuration = 1.5f;
            lamp.YLightPosAboveHead = 2.6f;
        });
        Moment(piece, from, nameof(PaperHeadLight.Play), nameof(PaperHeadLight.Reset), lamp).RetriggerOnCheckpoints = false;
        piece.Part("Off", default).Add<TimeAnimator>(off => off.TriggerTime = (float)to).OnTriggered.Wire(lamp, nameof(PaperHeadLight.Reset));
        return piece;
    }

    /// <summary>
    /// A strip of sheets that turn over one after another, from the origin to +z. The strip is thin enough for the line to run over it.
    /// </summary>
    /// <param name="every">Seconds between two sheets.</param>
    /// <param name="top">The paper of the upper side before the sheets turn over.</param>
    public static SceneObject Carpet(double time, int count, float width, float length, float every, Material top, Material bottom)
    {
        const float thickness = 0.012f;
        var piece = new SceneObject("Carpet");
        for (var i = 0; i < count; i++)
        {
            var sheet = piece.Part("Sheet", new(0, 0, i * length));
            sheet.Solid("Cube", new(0, thickness / 2, -length / 2), new(width, thickness, length * 0.97f), top);
            sheet.Solid("Cube", new(0, -thickness / 2, -length / 2), new(width, thickness, length * 0.97f), bottom);
        }

        piece.Add<PaperGroundRoll>(roll =>
        {
            roll.animationHolderName = "Sheet";
            roll.triggerTime = (float)time;
            roll.rotateDuration = every;
            roll.rotationEase = Ease.OutSine;
            roll.endRotQuaternion = Maths.FromEuler(new(180, 0, 0));
        });
        return piece;
    }

    private const string Turn = "LocalEulerAngles.Z";

    private static TimeAnimator Moment(SceneObject piece, double time, string call, string back, Component actor)
    {
        var moment = piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)time);
        moment.OnTriggered.Wire(actor, call);
        moment.OnReseted.Wire(actor, back);
        return moment;
    }
}
