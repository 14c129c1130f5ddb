using System.Numerics;
using Segno.Engine;
using Segno.Game;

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
    /// <param name="gap">The distance from the middle to each wing if its body is so wide that the path lies on it, or 0.</param>
    public void Draw(SceneObject place, double time, float every, int times, float fold = 52, float up = 14, float gap = 0)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var wing = place.Part("Wing", new(side * (gap + 0.3f), 0, 0), new(0, side * -fold / 2, 0));
            if (gap > 0) wing.Swells(time, every, times, new(0.72f, 1, 1));
            else wing.Sways(time, every, times, new(0, side * fold / 2, 0));
            AddWing(wing, side, 0.07f);
        }

        if (gap > 0)
        {
            for (var i = 0; i < 6; i++)
                place.Solid("Sphere 16", new(0, 3.6f - 1.5f * i, 0), new(2.7f * gap * MathF.Sqrt(1 - (i - 2) * (i - 2) / 16f), 2, 0.9f), i % 2 == 0 ? Child.Skin : Child.Stripe);
            place.Solid("Sphere 16", new(0, 5.6f, 0), new(3, 2.6f, 1), Child.Skin);
            Child.AddFeelers(place.Part("Head", new(0, 5.6f, 0)), time, times, 1.1f, 2 * every);
            return;
        }

        AddBody(place);
        Child.AddHead(place.Part("Head", new(0, 1.75f, -0.45f)), time, times, up, 0.66f, 2 * every);
    }

    /// <summary>Adds the left (-1) or the right wing (1). Its root is at the origin. `layer` is the distance between the sheets of the pattern.</summary>
    public void AddWing(SceneObject wing, int side, float layer)
    {
        Cut(Hind, 0, Edge);
        Cut(HindInside, 1, Wing);
        Cut(HindSpot, 2, Spot);
        Cut(Fore, 1.5f, Edge);
        Cut(ForeInside, 2.5f, Wing);
        Cut(ForeLight, 3.5f, Light);
        foreach (var (x, y, size) in new[] { (4.68f, 4.1f, 0.3f), (4.74f, 3.3f, 0.26f), (4.45f, 2.5f, 0.22f), (3.85f, -1.9f, 0.24f), (3.4f, -2.85f, 0.22f) })
            wing.Solid("Cylinder 10", new(side * x, y, -3 * layer), new(size, 2.8f * layer, size), Child.White, new(-90, 0, 0));

        void Cut(string outline, float nearer, Material paint) => wing.Board(outline, new(0, 0, -layer * nearer), side, 1, 0.7f * layer, paint);
    }

    /// <summary>Adds a wing as large as a field, which lies flat. Its cells spread from its root at the origin, up to `length` units.</summary>
    public void AddField(SceneObject wing, int side, float length)
    {
        const int cells = 9;
        const float layer = 0.05f;
        Lay(0, cells, 0, 1, 0, 0, Edge);
        for (var i = 0; i < cells; i++)
        {
            Lay(i, i + 1, 0.1f, 0.56f, 0.07f, 1, Wing);
            Lay(i, i + 1, 0.6f, 0.86f, 0.09f, 1, i % 3 == 1 ? Spot : Light);
            var (place, size) = (At(i + 0.5f, 0.93f), 0.045f * length);
            wing.Solid("Cylinder 16", place + new Vector3(0, layer, 0), new(size, 0.02f, size), Child.White);
        }

        // Lays a sheet between two veins. `near` and `far` are shares of the length of the wing there.
        void Lay(float from, float to, float near, float far, float margin, int height, Material paint)
        {
            const int steps = 6;
            var count = steps * (int)(to - from);
            var corners = Enumerable.Range(0, count + 1).Select(i => At(float.Lerp(from + margin, to - margin, i / (float)count), far))
                .Concat(near > 0 ? [At(to - 1.6f * margin, near), At(from + 1.6f * margin, near)] : [default]);
            if (side < 0) corners = corners.Reverse();
            wing.Solid("Plate " + Ink.Shape(corners.Select(static corner => new Vector2(corner.X, corner.Z))),
                new(0, height * layer, 0), new(1, 0.02f, 1), paint);
        }

        // Returns a point on the wing. `vein` is 0 at the back and `cells` at the front.
        Vector3 At(float vein, float share)
        {
            var angle = MathF.PI * (vein / cells - 0.5f);
            // The wing has a notch between its front and its hind part.
            var reach = length * share * (0.78f + 0.2f * MathF.Abs(MathF.Sin(1.5f * angle - 0.15f)) + 0.03f * MathF.Cos(vein * MathF.Tau));
            return new(side * reach * MathF.Cos(angle), 0, reach * MathF.Sin(angle));
        }
    }

    /// <summary>Draws the butterfly asleep in its cocoon. Its wings grow at each of the times `grows`.</summary>
    public void Sleep(SceneObject place, IReadOnlyCollection<double> grows, float beat)
    {
        const float first = 0.2f;
        var (from, beats) = (grows.First(), (int)((grows.Last() - grows.First()) / beat) + 4);
        foreach (var side in new[] { -1, 1 })
        {
            var wing = place.Part("Wing", new(side * 0.4f, 0, 0)).Sways(from, 2 * beat, beats / 2, new(0, 12, 0));
            wing.Transform.LocalScale = new(first, first, 1);
            var growth = MathF.Pow(1 / first, 1f / grows.Count);
            foreach (var time in grows) wing = wing.Part("Grows", default).Swells(time, 0.35f, 1, new(growth, growth, 1), Ease.OutBack);
            AddWing(wing, side, 0.07f);
        }

        AddBody(place);
        Child.AddHead(place.Part("Head", new(0, 1.75f, -0.45f)).Sways(from, 2 * beat, beats / 2, new(0, 0, 6)), from, beats, 8, 0.8f, beat, isAsleep: true);
    }

    /// <summary>Draws the image of a caterpillar in the water. At `changes`, it gets wings.</summary>
    public void Mirror(SceneObject place, double changes, float beat, int beats)
    {
        foreach (var side in new[] { -1, 1 })
            AddWing(place.Part("Wing", new(side * 0.3f, 0, 0)).Grows(changes, 2 * beat, Ease.OutElastic).Part("Beats", default)
                .Swells(changes + 2 * beat, beat, beats / 2 * 2, new(0.8f, 1, 1)), side, 0.07f);
        AddBody(place);
        Child.AddHead(place.Part("Head", new(0, 1.75f, -0.45f)), changes, beats, 0, 0.66f, beat);
    }

    private void AddBody(SceneObject place)
    {
        for (var i = 0; i < 5; i++)
            place.Solid("Sphere 12", new(0, 0.75f - 0.72f * i, -0.25f), new Vector3(1.15f, 0.95f, 1) * (1 - 0.09f * i), i % 2 == 0 ? Child.Stripe : Child.Skin);
    }
}
