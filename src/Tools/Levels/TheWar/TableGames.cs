using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Snakes, ladders and dice for board games, made to be seen from above.</summary>
internal static class TableGames
{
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

    public static SceneObject Ladder(int rungs, Material wood, Material shadow)
    {
        const float step = 3.2f, width = 4.4f;
        var ladder = new SceneObject("Ladder");
        foreach (var (place, paint) in new[] { (new Vector3(0.5f, 0, -0.9f), shadow), (new(0, 0.04f, 0), wood) })
        {
            foreach (var side in new[] { -1, 1 })
                ladder.Solid("Cube", place + new Vector3(side * width / 2, 0, 0), new(0.7f, 0.02f, rungs * step), paint);
            for (var i = 0; i < rungs; i++)
                ladder.Solid("Cube", place + new Vector3(0, 0, (i + 0.5f - rungs / 2f) * step), new(width - 0.7f, 0.02f, 0.7f), paint);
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
}
