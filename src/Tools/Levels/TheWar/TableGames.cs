using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Snakes, ladders and dice for board games, made to be seen from above.</summary>
internal static class TableGames
{
    // The distance between the rungs of a ladder.
    private const float Step = 3.2f;

    // Points along the snake's back; z is the width of the snake there.
    private static readonly Vector3[] Back = Ink.Round([new(0, -22, 0.3f), new(-5, -17, 1.8f), new(2.5f, -10.5f, 3.4f), new(7.5f, -4, 4.2f),
        new(0, 2, 4.4f), new(-7, 8, 4.2f), new(-2, 14.5f, 3.6f), new(3.5f, 19, 3), new(3.6f, 23, 3)]);

    /// <summary>Builds a snake that moves its head and flicks its tongue, beginning at `time`.</summary>
    public static SceneObject Snake(double time, float beat, int beats, Material skin, Material spots, Material eyes, Material tongue, Material shadow)
    {
        var snake = new SceneObject("Snake");
        snake.Solid("Plate " + Ink.Stroke(Back), new(0.7f, 0.01f, -1.2f), new(1, 0.01f, 1), shadow);
        snake.Solid("Plate " + Ink.Stroke(Back), new(0, 0.03f, 0), new(1, 0.02f, 1), skin);
        for (var i = 8; i < Back.Length - 6; i += 4)
        {
            var way = Back[i + 1] - Back[i - 1];
            snake.Solid("Plate 0,-0.5 0.32,0 0,0.5 -0.32,0", new(Back[i].X, 0.05f, Back[i].Y), new(Back[i].Z, 0.02f, 0.74f * Back[i].Z), spots,
                new(0, MathF.Atan2(way.X, way.Y) * Maths.Degrees, 0));
        }

        var head = snake.Part("Head", new(3.6f, 0.05f, 22.4f)).Sways(time, beat, beats, new(0, 13, 0));
        head.Part("Tongue", new(0, 0, 4.4f)).Beats(time, 2 * beat, beats / 2, new(1, 1, 0.05f))
            .Solid("Plate -0.16,0 0.16,0 0.16,2 0.8,3.4 0.5,3.5 0,2.5 -0.5,3.5 -0.8,3.4 -0.16,2", default, new(1, 0.02f, 1), tongue);
        head.Solid("Cylinder 24", new(0, 0.02f, 2), new(5, 0.02f, 7), skin);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Cylinder 16", new(1.3f * side, 0.04f, 3), new(1.5f, 0.02f, 1.5f), eyes);
            head.Solid("Cylinder 12", new(1.3f * side, 0.06f, 3.3f), new(0.7f, 0.02f, 0.7f), shadow);
        }

        return snake;
    }

    /// <summary>
    /// Builds a solid snake above the outline of a flat one. It rises from the board at `time`, looks back at the player, flicks its tongue, and sinks
    /// into the board at the time `sinks`.
    /// </summary>
    public static SceneObject RisenSnake(double time, double sinks, float beat, int beats, Material skin, Material spots, Material eyes, Material tongue, Material pupils)
    {
        const int step = 2;
        var snake = new SceneObject("Risen snake");
        var body = snake.Part("Sinks", default).Leaves(sinks, new(0, -12, 0), 0.7f).Part("Rises", default).Flows(time, 0.9f, isUpwards: true, Ease.OutBack);
        Vector3[] spine = [.. Enumerable.Range(0, (Back.Length - 1) / step + 1).Select(i => At(i * step))];
        for (var i = 0; i + 1 < spine.Length; i++)
        {
            var along = spine[i + 1] - spine[i];
            var width = 0.95f * Back[(i + 1) * step].Z;
            var paint = i % 4 == 2 ? spots : skin;
            // A band is wider than the joints, which would otherwise cut into its edges.
            if (paint == spots) width *= 1.08f;
            body.Solid("Cylinder 10", (spine[i] + spine[i + 1]) / 2, new(width, along.Length(), width), paint).Transform.LocalRotation =
                Maths.LookRotation(Vector3.Cross(along, Vector3.UnitY), along);
            body.Solid("Sphere 10", spine[i + 1], new(0.95f * Back[(i + 1) * step].Z), skin);
        }

        var head = body.Part("Head", spine[^1] + new Vector3(0, 0.6f, 0), new(8, 180, 0)).Sways(time, beat, beats, new(0, 16, 0));
        head.Solid("Sphere 12", new(0, 0, 1.4f), new(4.8f, 3.4f, 6.6f), skin);
        head.Part("Tongue", new(0, -0.6f, 4.4f)).Beats(time, 2 * beat, beats / 2, new(1, 1, 0.05f))
            .Solid("Plate -0.2,0 0.2,0 0.2,2 0.9,3.4 0.5,3.5 0,2.5 -0.5,3.5 -0.9,3.4 -0.2,2", default, new(1, 0.1f, 1), tongue);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 10", new(1.25f * side, 1.3f, 2.5f), new(1.6f), eyes);
            head.Solid("Sphere 8", new(1.35f * side, 1.45f, 3.1f), new(0.8f), pupils);
        }

        return snake;

        // The back forms arches, which are higher towards the head.
        static Vector3 At(int point)
        {
            var share = point / (Back.Length - 1f);
            return new(Back[point].X, 0.4f * Back[point].Z + (1 + 6.5f * share) * MathF.Abs(MathF.Sin(2.5f * MathF.PI * share)), Back[point].Y);
        }
    }

    /// <summary>Builds a ladder that lies on the board, stands up at `time`, and lies down again at the time `falls`.</summary>
    public static SceneObject RisingLadder(double time, double falls, int rungs, Material wood, Material shadow)
    {
        const float lean = 74;
        var foot = new Vector3(0, 0, -rungs * Step / 2);
        var ladder = new SceneObject("Rising ladder");
        ladder.Part("Foot", foot, new(-lean, 0, 0)).Unfolds(time, new(lean, 0, 0), 1).Part("Falls", default).Ticks(falls, 0.5f, 1, new(lean, 0, 0), Ease.InQuad)
            .Part("Back", -foot).Take(Ladder(rungs, wood, shadow));
        return ladder;
    }

    public static SceneObject Ladder(int rungs, Material wood, Material shadow)
    {
        const float width = 4.4f;
        var ladder = new SceneObject("Ladder");
        foreach (var (place, paint) in new[] { (new Vector3(0.5f, 0, -0.9f), shadow), (new(0, 0.04f, 0), wood) })
        {
            foreach (var side in new[] { -1, 1 })
                ladder.Solid("Cube", place + new Vector3(side * width / 2, 0, 0), new(0.7f, 0.02f, rungs * Step), paint);
            for (var i = 0; i < rungs; i++)
                ladder.Solid("Cube", place + new Vector3(0, 0, (i + 0.5f - rungs / 2f) * Step), new(width - 0.7f, 0.02f, 0.7f), paint);
        }

        return ladder;
    }

    /// <summary>Builds a die that slides in and comes to rest at `time`, with `number` up, from 1 to 6.</summary>
    public static SceneObject Die(double time, int number, float size, Material body, Material pips, Material shadow)
    {
        const float seconds = 0.9f;
        var die = new SceneObject("Die");
        var roll = die.Part("Roll", default).Comes(time - seconds, new(64, 0, -20), seconds, Ease.OutQuad)
            .Part("Spin", default).Ticks(time - seconds, seconds, 1, new(0, 700, 0), Ease.OutQuad);
        roll.Solid("Cube", new(0.1f * size, 0.09f, -0.2f * size), new(size, 0.01f, size), shadow);
        roll.Solid("Cube", new(0, 0.25f, 0), new(size, 0.3f, size), body);
        Vector2[] places = [new(-1, 1), new(1, -1), new(1, 1), new(-1, -1), new(-1, 0), new(1, 0)];
        foreach (var place in number % 2 == 0 ? places[..number] : [.. places[..(number - 1)], Vector2.Zero])
            roll.Solid("Cylinder 16", new(0.27f * size * place.X, 0.42f, 0.27f * size * place.Y), new(0.2f * size, 0.02f, 0.2f * size), pips);
        return die;
    }

    /// <summary>Builds a solid die that stands on the ground and tumbles onto another side with each pulse, `turns` times from `time` on.</summary>
    public static SceneObject TumblingDie(double time, float pulse, int turns, float size, Material body, Material pips, Material shadow)
    {
        Vector2[] corners = [new(-1, 1), new(1, -1), new(1, 1), new(-1, -1), new(-1, 0), new(1, 0)];
        // The rotations that bring the sides with one to six pips to the top.
        Vector3[] sides = [new(0, 0, 0), new(90, 0, 0), new(0, 0, 90), new(0, 0, -90), new(-90, 0, 0), new(180, 0, 0)];
        var die = new SceneObject("Tumbling die");
        die.Solid("Cube", new(0.14f * size, 0.02f, -0.1f * size), new(1.1f * size, 0.01f, 1.1f * size), shadow);
        var cube = die.Part("Middle", new(0, size / 2, 0)).Floats(time, pulse / 4, 4 * turns, new(0, 0.45f * size, 0), Ease.OutQuad)
            .Part("Tumbles", default).Ticks(time, pulse, turns, new(0, 0, 90));
        cube.Solid("Cube", default, new(size), body);
        foreach (var (i, turn) in sides.Index())
        {
            var side = cube.Part("Side", default, turn);
            foreach (var place in i % 2 == 1 ? corners[..(i + 1)] : [.. corners[..i], Vector2.Zero])
                side.Solid("Cylinder 14", new(0.27f * size * place.X, size / 2, 0.27f * size * place.Y), new(0.2f * size, 0.04f, 0.2f * size), pips);
        }

        return die;
    }
}
