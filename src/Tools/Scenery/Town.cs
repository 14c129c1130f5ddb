using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Houses and the scenery between them. Most pieces face the player, with their origin on the ground. Times are seconds of the song.
/// </summary>
public static class Town
{
    private const string Gable = "-0.5,0 0.5,0 0,1";

    /// <summary>Builds a house whose windows appear one after another.</summary>
    public static SceneObject House(double time, float width, float height, Material walls, Material roof, Material windows, float depth = 0)
    {
        if (depth == 0) depth = width * 1.1f;
        var piece = new SceneObject("House");
        var (wall, top) = (height * 0.58f, height * 0.42f);
        piece.Solid("Cube", new(0, wall / 2, 0), new(width, wall, depth), walls);
        piece.Board(Gable, new(0, wall, 0), width, top * 0.94f, depth, walls);
        foreach (var side in new[] { -1, 1 })
        {
            var slope = MathF.Sqrt(top * top + width * width / 4);
            var turn = side * -MathF.Atan2(top, width / 2) * Maths.Degrees;
            piece.Solid("Cube", new(side * width * 0.27f, wall + top * 0.48f, 0), new(slope * 1.16f, height * 0.06f, depth * 1.16f), roof, new(0, 0, turn));
        }

        piece.Solid("Cube", new(width * 0.26f, wall + top * 0.84f, depth * 0.2f), new(width * 0.13f, top * 0.8f, width * 0.13f), walls);
        for (var i = 0; i < 3; i++)
        {
            var place = new Vector3(i == 2 ? 0 : (i - 0.5f) * width * 0.46f, i == 2 ? wall + top * 0.3f : wall * 0.56f, -depth / 2);
            piece.Solid("Cube", place, new(width * 0.2f, wall * 0.32f, 0.12f), windows).Grows(time + i * 0.12, 0.25f);
        }

        return piece;
    }

    /// <summary>Builds a tower with a pointed roof and a flag.</summary>
    public static SceneObject Tower(float beat, float width, float height, Material walls, Material roof, Material flag)
    {
        var piece = new SceneObject("Tower");
        piece.Solid("Prism 8", new(0, height * 0.32f, 0), new(width, height * 0.64f, width), walls);
        piece.Solid("Prism 8", new(0, height * 0.64f, 0), new(width * 1.24f, height * 0.1f, width * 1.24f), walls);
        piece.Solid("Cone 8", new(0, height * 0.84f, 0), new(width * 1.34f, height * 0.32f, width * 1.34f), roof);
        piece.Part("Top", new(0, height * 0.97f, 0)).Take(Fair.Flag(beat, height * 0.22f, roof, flag));
        return piece;
    }

    /// <summary>Builds a tall block whose windows appear row by row from the bottom, half a beat apart.</summary>
    public static SceneObject Block(int number, double time, float beat, float width, float height, Material walls, Material windows)
    {
        var piece = new SceneObject("Block");
        piece.Solid("Cube", new(0, height / 2, 0), new(width, height, width), walls);
        piece.Solid("Cube", new(width * 0.18f, height * 1.04f, 0), new(width * 0.4f, height * 0.1f, width * 0.4f), walls);
        var rows = Math.Max((int)(height / 1.4f), 2);
        for (var row = 0; row < rows; row++)
        {
            var floor = piece.Part("Row", new(0, height * (row + 0.6f) / rows, -width / 2)).Grows(time + row * beat / 2, 0.2f);
            for (var i = 0; i < 4; i++)
                if (Any(number * 57 + row * 4 + i, 1) > 0.35f)
                    floor.Solid("Cube", new(width * (i - 1.5f) * 0.22f, 0, 0), new(width * 0.15f, height / rows * 0.46f, 0.1f), windows);
        }

        return piece;
    }

    /// <summary>Builds a pagoda with several roofs, each smaller than the one below.</summary>
    public static SceneObject Pagoda(float width, float height, Material walls, Material roof, Material gold, int floors = 3)
    {
        var piece = new SceneObject("Pagoda");
        var floor = height * 0.86f / floors;
        for (var i = 0; i < floors; i++)
        {
            var size = width * (1 - 0.22f * i);
            piece.Solid("Cube", new(0, floor * (i + 0.32f), 0), new(size * 0.62f, floor * 0.66f, size * 0.62f), walls);
            piece.Solid("Cone 4", new(0, floor * (i + 0.82f), 0), new(size * 1.5f, floor * 0.44f, size * 1.5f), roof, new(0, 45, 0));
            piece.Solid("Prism 4", new(0, floor * (i + 0.62f), 0), new(size * 1.54f, floor * 0.05f, size * 1.54f), gold, new(0, 45, 0));
        }

        piece.Solid("Crystal 6", new(0, height * 0.95f, 0), new(width * 0.12f, height * 0.2f, width * 0.12f), gold);
        return piece;
    }

    /// <summary>Builds a street lamp that lights up at `time`.</summary>
    public static SceneObject Lamp(double time, float height, Material post, Material glass, Material glow, Color light)
    {
        var piece = new SceneObject("Lamp");
        piece.Solid("Prism 6", new(0, height * 0.04f, 0), new(height * 0.16f, height * 0.08f, height * 0.16f), post);
        piece.Solid("Prism 6", new(0, height * 0.42f, 0), new(height * 0.05f, height * 0.84f, height * 0.05f), post);
        piece.Solid("Crystal 6", new(0, height * 0.92f, 0), new Vector3(0.26f, 0.34f, 0.26f) * height, glass).Lights(time, light, 0.15f);
        piece.Solid("Cone 6", new(0, height * 1.1f, 0), new Vector3(0.13f, 0.08f, 0.13f) * height, post);
        var shine = piece.Part("Shine", default).Grows(time, 0.25f);
        shine.Glow(new(0, height * 0.92f, -0.3f), height * 0.9f, glow, light.WithAlpha(0.6f));
        shine.Glow(new(0, 0.05f, 0), height * 1.5f, glow, light.WithAlpha(0.35f), tilt: 90);
        return piece;
    }

    /// <summary>
    /// Builds a post with a sign that swings for a moment from `time` on. `picture` is an outline in a square of one unit around its middle.
    /// </summary>
    public static SceneObject Sign(double time, string picture, float size, Material post, Material board, Material ink, float height = 0)
    {
        if (height == 0) height = size * 1.3f;
        var piece = new SceneObject("Sign");
        piece.Solid("Prism 6", new(0, height / 2, 0.1f), new(0.14f * size, height, 0.14f * size), post);
        var sign = piece.Part("Board", new(0, height + size * 0.3f, 0), new(14, 0, 0)).Sways(time, 0.3f, 4, new(0, 0, 9));
        sign.Solid("Cube", default, new(1.3f * size, size, 0.12f * size), board);
        sign.Board(picture, new(0, 0, -0.08f * size), 0.7f * size, 0.7f * size, 0.06f * size, ink);
        return piece;
    }

    /// <summary>Builds a row of posts and rails that leads ahead. The posts rise one after another, at the speed of the line.</summary>
    public static SceneObject Fence(double time, int posts, Material wood, float height = 1.3f, float apart = 1.6f)
    {
        var piece = new SceneObject("Fence");
        for (var i = 0; i < posts; i++)
        {
            var post = piece.Part("Post", new(0, 0, i * apart)).Comes(time + i * apart / Game.Hero.SPEED, new(0, -height * 1.5f, 0), 0.35f);
            post.Solid("Cube", new(0, height / 2, 0), new(0.2f, height, 0.2f), wood, new(0, 0, 5 * Any(i, 3) - 2.5f));
            if (i < posts - 1)
                foreach (var rail in new[] { 0.45f, 0.8f }) post.Solid("Cube", new(0, height * rail, apart / 2), new(0.08f, 0.14f, apart), wood);
        }

        return piece;
    }

    /// <summary>Builds a staircase. Its steps come out of the ground one after another, beginning with the lowest.</summary>
    public static SceneObject Stairs(double time, int steps, Material stone, float width = 3, float every = 0.08f)
    {
        const float rise = 0.5f, tread = 0.9f;
        var piece = new SceneObject("Stairs");
        for (var i = 0; i < steps; i++)
            piece.Solid("Cube", new(0, (i + 1) * rise / 2, i * tread), new(width, (i + 1) * rise, tread), stone)
                .Comes(time + i * every, new(0, -(i + 2) * rise, 0), 0.4f);
        return piece;
    }

    /// <summary>Builds a gate across the path: two posts, a straight beam and a curved one. Place it at the height of the path.</summary>
    public static SceneObject Portal(float width, float height, Material posts, Material beam, float foot = 2)
    {
        var piece = new SceneObject("Portal");
        foreach (var side in new[] { -1, 1 }) piece.Solid("Prism 8", new(side * width / 2, (height - foot) / 2, 0), new(0.5f, height + foot, 0.5f), posts);
        piece.Solid("Cube", new(0, height * 0.78f, 0), new(width * 1.1f, 0.34f, 0.3f), posts);
        piece.Board("-0.5,0.5 -0.5,0.9 -0.25,0.56 0,0.46 0.25,0.56 0.5,0.9 0.5,0.5 0.25,0.16 0,0.06 -0.25,0.16",
            new(0, height, 0), width * 1.5f, 1, 0.7f, beam);
        return piece;
    }

    /// <summary>Builds a castle: four towers, walls between them and a keep.</summary>
    public static SceneObject Castle(float beat, float size, Material walls, Material roof, Material flag)
    {
        var piece = new SceneObject("Castle");
        foreach (var x in new[] { -1, 1 })
        {
            foreach (var z in new[] { -1, 1 })
                piece.Part("Corner", new Vector3(x * 0.5f, 0, z * 0.4f) * size)
                    .Take(Tower(beat, size * 0.24f, size * (z > 0 ? 1.1f : 0.9f), walls, roof, flag));
            piece.Solid("Cube", new Vector3(x * 0.5f, 0.17f, 0) * size, new Vector3(0.1f, 0.34f, 0.8f) * size, walls);
        }

        foreach (var z in new[] { -0.4f, 0.4f }) piece.Solid("Cube", new Vector3(0, 0.17f, z) * size, new Vector3(1, 0.34f, 0.1f) * size, walls);
        piece.Part("Keep", default).Take(Tower(beat, size * 0.36f, size * 1.6f, walls, roof, flag));
        return piece;
    }
}
