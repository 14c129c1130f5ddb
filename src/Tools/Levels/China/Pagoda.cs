/*
 * Stacks a tower from the bottom up: two base plates, then floors that shrink towards the top,
 * then a spire. The variable `foot` carries the height reached so far from one step to the next,
 * so the order of the steps matters. Windows, posts and gold edges are only on the side of
 * negative z, which is the front.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A slim tower with a curved roof above each floor and lit windows. It stands on a base in the water and faces the player.</summary>
internal static class Pagoda
{
    private const string Eaves = "-0.64,0.42 -0.48,0.24 -0.3,0.42 -0.2,0.9 0.2,0.9 0.3,0.42 0.48,0.24 0.64,0.42 0.5,0 -0.5,0";
    private const string Edge = "-0.64,0.42 -0.5,0 0.5,0 0.64,0.42 0.47,0.12 -0.47,0.12";

    /// <param name="width">The scale of the tower: the walls of its lowest floor are 0.8 times as wide, in world units.</param>
    public static SceneObject Build(float width, int floors, ChinaPaints paints)
    {
        var tower = new SceneObject("Pagoda");
        var still = tower.Part("Tower", default);
        still.Add<StaticObjectsContainer>();
        still.Solid("Prism 8", new(0, 0.4f, 0), new(1.7f * width, 0.8f, 1.7f * width), paints.Gold, new(0, 22.5f, 0));
        still.Solid("Prism 8", new(0, 0.9f, 0), new(1.5f * width, 0.8f, 1.5f * width), paints.Walls, new(0, 22.5f, 0));
        // The top of the upper base plate: 0.9 plus half of its thickness of 0.8.
        var foot = 1.3f;
        for (var i = 0; i < floors; i++)
        {
            // With five floors, the sizes are 1, 0.876, 0.752, 0.628 and 0.504 times the width.
            var size = width * (1 - 0.62f * i / floors);
            var wall = 0.46f * size + 0.5f;
            var roof = 0.34f * size + 0.3f;
            still.Solid("Cube", new(0, foot + wall / 2, 0), new(0.8f * size, wall + 0.2f, 0.8f * size), paints.Walls);
            foreach (var x in new[] { -1, 0, 1 })
                still.Solid("Cube", new(0.25f * x * size, foot + 0.5f * wall, -0.4f * size), new(0.17f * size, 0.62f * wall, 0.12f), paints.Window);
            foreach (var x in new[] { -1, 1 })
                still.Solid("Cube", new(0.41f * x * size, foot + wall / 2, -0.41f * size), new(0.09f * size, wall + 0.1f, 0.09f * size), paints.Mane);
            still.Board(Eaves, new(0, foot + wall, 0), 1.22f * size, roof, 1.22f * size, paints.Roof);
            still.Board(Edge, new(0, foot + wall, -0.62f * size), 1.24f * size, roof, 0.1f, paints.Gold);
            // The eaves' flat top is at 0.9 of the roof's height, so the next floor starts
            // slightly inside the roof and leaves no gap. For a size of 5, `foot` rises by 2.8 +
            // 0.86 * 2 = 4.52.
            foot += wall + 0.86f * roof;
        }

        // The rod reaches from 0.3 below `foot` to 2.1 above it, so it is rooted in the last roof.
        still.Solid("Cylinder 8", new(0, foot + 0.9f, 0), new(0.3f, 2.4f, 0.3f), paints.Gold);
        foreach (var (height, size) in new[] { (0.3f, 1.1f), (1.1f, 0.8f), (1.8f, 0.55f) }) still.Solid("Sphere 8", new(0, foot + height, 0), new(size, 0.6f * size, size), paints.Gold);
        tower.Glow(new(0, 0.1f, -width), 4.4f * width, paints.Glow, ChinaPaints.Warm, tilt: 90);
        return tower;
    }
}
