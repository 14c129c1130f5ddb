using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A butterfly with the face of the caterpillar. Its wings are flat sheets that rotate around its body.</summary>
internal sealed record Butterfly(Material Edge, Material Wing, Material Light, Material Spot, Caterpillar Child)
{
    private const string Fore = "0.1,0.4 0.9,2.3 2.2,4 3.7,4.9 4.8,4.7 5.1,3.8 4.7,2.3 3.9,1 2.4,0.1 0.2,-0.1";
    private const string ForeInside = "0.6,0.7 1.3,2.2 2.4,3.6 3.6,4.3 4.3,4.1 4.4,3.5 4.1,2.3 3.4,1.3 2.2,0.6";
    private const string ForeLight = "1.7,1.5 2.6,3 3.5,3.7 3.9,3.4 3.7,2.5 3,1.7";
    private const string Hind = "0.1,0.1 2.2,0.1 3.6,-0.5 4.1,-1.7 3.6,-2.9 2.9,-3.4 2.7,-4.6 2.1,-3.6 1.1,-2.6 0.2,-1.2";
    private const string HindInside = "0.5,-0.3 2.1,-0.3 3.2,-0.8 3.6,-1.7 3.2,-2.6 2.4,-2.9 1.3,-2.1 0.6,-1.1";
    private const string HindSpot = "1.9,-1.4 2.5,-1.1 3,-1.5 2.9,-2.1 2.3,-2.2";

    /// <summary>Draws the butterfly with its wings spread towards the player.</summary>
    /// <param name="every">The duration of each stroke of the wings in seconds.</param>
    /// <param name="fold">The angle in degrees by which the wings fold back at most.</param>
    /// <param name="up">The angle in degrees by which the face looks up.</param>
    /// <param name="hasFace">Whether the face is visible. If not, the back of the head is.</param>
    public void Draw(SceneObject place, double time, float every, int times, float fold = 52, float up = 14, bool hasFace = true)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var wing = place.Part("Wing", new(side * 0.3f, 0, 0), new(0, side * -fold / 2, 0)).Sways(time, every, times, new(0, side * fold / 2, 0));
            Cut(Hind, 0, Edge);
            Cut(HindInside, 1, Wing);
            Cut(HindSpot, 2, Spot);
            Cut(Fore, 1.5f, Edge);
            Cut(ForeInside, 2.5f, Wing);
            Cut(ForeLight, 3.5f, Light);
            foreach (var (x, y, size) in new[] { (4.68f, 4.1f, 0.3f), (4.74f, 3.3f, 0.26f), (4.45f, 2.5f, 0.22f), (3.85f, -1.9f, 0.24f), (3.4f, -2.85f, 0.22f) })
                wing.Solid("Cylinder 10", new(side * x, y, -0.2f), new(size, 0.2f, size), Child.White, new(-90, 0, 0));

            void Cut(string outline, float nearer, Material paint) => wing.Board(outline, new(0, 0, -0.07f * nearer), side, 1, 0.05f, paint);
        }

        for (var i = 0; i < 5; i++)
            place.Solid("Sphere 12", new(0, 0.75f - 0.72f * i, -0.25f), new Vector3(1.15f, 0.95f, 1) * (1 - 0.09f * i), i % 2 == 0 ? Child.Stripe : Child.Skin);
        Child.AddHead(place.Part("Head", new(0, 1.75f, -0.45f)), time, times, up, 0.66f, 2 * every, hasFace);
    }
}
