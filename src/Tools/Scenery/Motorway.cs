using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Scenery on and beside a motorway by night. Cars, trucks and trains have their front at +z.</summary>
public static class Motorway
{
    // Outlines of a car from the side, with its front at the right.
    private const string Body = "-0.5,0.34 -0.49,0.08 0.46,0.05 0.5,0.2 0.48,0.38 0.34,0.48 0.14,0.56 -0.32,0.64 -0.5,0.66";
    private const string Cabin = "-0.42,0.62 0.24,0.52 0.04,0.88 -0.2,0.9";
    private const string Roof = "-0.26,0.84 0.07,0.82 0.01,0.96 -0.2,0.98";

    /// <summary>Builds a flat, wide car with a bar of light at its rear.</summary>
    public static SceneObject Car(float length, Material body, Material glass, Material tail, Material head)
    {
        var (width, height) = (0.48f * length, 0.34f * length);
        var car = new SceneObject("Car");
        var side = car.Part("Side", default, new(0, -90, 0));
        side.Board(Body, default, length, height, width, body);
        side.Board(Cabin, default, length, height, 0.78f * width, glass);
        side.Board(Roof, default, length, height, 0.62f * width, body);
        // Each axle with its two wheels is one cylinder.
        foreach (var z in new[] { -0.31f, 0.31f })
            car.Solid("Cylinder 9", new(0, 0.2f * height, z * length), new(0.42f * height, 1.05f * width, 0.42f * height), glass, new(0, 0, 90));
        car.Solid("Cube", new(0, 0.28f * height, -0.5f * length), new(0.8f * width, 0.2f * height, 0.02f * length), glass);
        car.Solid("Cube", new(0, 0.54f * height, -0.5f * length), new(0.92f * width, 0.11f * height, 0.04f * length), tail);
        foreach (var x in new[] { -0.36f, 0.36f })
            car.Solid("Cube", new(x * width, 0.36f * height, 0.48f * length), new(0.22f * width, 0.1f * height, 0.04f * length), head);
        return car;
    }

    /// <summary>Builds a truck without wheels, with small lamps at its front and back.</summary>
    public static SceneObject Truck(float length, Material body, Material cabin, Material tail, Material head)
    {
        var (width, height) = (0.36f * length, 0.4f * length);
        var truck = new SceneObject("Truck");
        truck.Solid("Cube", new(0, 0.56f * height, -0.12f * length), new(width, 0.88f * height, 0.76f * length), body);
        truck.Solid("Cube", new(0, 0.42f * height, 0.39f * length), new(0.92f * width, 0.66f * height, 0.2f * length), cabin);
        foreach (var x in new[] { -0.4f, 0.4f })
        {
            truck.Solid("Cube", new(x * width, 0.2f * height, -0.51f * length), new(0.18f * width, 0.1f * height, 0.02f * length), tail);
            truck.Solid("Cube", new(x * width, 0.96f * height, -0.51f * length), new(0.08f * width, 0.05f * height, 0.02f * length), tail);
            truck.Solid("Cube", new(x * width, 0.24f * height, 0.5f * length), new(0.16f * width, 0.1f * height, 0.02f * length), head);
        }

        return truck;
    }

    /// <summary>Builds an express train with this number of cars.</summary>
    public static SceneObject Train(int cars, Material body, Material windows, Material tail, Material head)
    {
        const float length = 7.4f, gap = 0.4f, width = 2.6f, height = 2.7f;
        var train = new SceneObject("Train");
        for (var i = 0; i < cars; i++)
        {
            var middle = new Vector3(0, height / 2, -i * (length + gap));
            train.Solid("Cube", middle, new(width, height, length), body);
            train.Solid("Cube", middle + new Vector3(0, 0.1f * height, 0), new(width + 0.06f, 0.5f * height, 0.92f * length), windows);
            // The camera looks down on the train, so its roof has windows as well.
            for (var pane = -1; pane <= 1; pane++)
                train.Solid("Cube", middle + new Vector3(0, 0.5f * height, 0.29f * length * pane), new(0.62f * width, 0.08f, 0.24f * length), windows);
        }

        train.Solid("Cube", new(0, 0.3f * height, length / 2), new(0.8f * width, 0.14f * height, 0.1f), head);
        train.Solid("Cube", new(0, 0.3f * height, -length / 2 - (cars - 1) * (length + gap)), new(0.8f * width, 0.14f * height, 0.1f), tail);
        return train;
    }

    /// <summary>Builds a trailer with an arrow of lamps that points to the left or to the right.</summary>
    public static SceneObject ArrowBoard(float width, bool isLeft, Material frame, Material board, Material lamps)
    {
        var piece = new SceneObject("Arrow board");
        var (height, side) = (0.62f * width, isLeft ? -1 : 1);
        piece.Solid("Cube", new(0, 0.1f * width, 0), new(0.8f * width, 0.2f * width, 0.3f * width), frame);
        piece.Solid("Cube", new(0, 0.2f * width + height / 2, 0.05f), new(width, height, 0.1f), board);
        var (tip, tail) = (0.38f * width * side, -0.38f * width * side);
        piece.Neon(FormattableString.Invariant($"{tail},0 {tip},0 {tip / 4},{0.2f * width} {tip},0 {tip / 4},{-0.2f * width}"),
            new(0, 0.2f * width + height / 2, -0.05f), 0.07f * width, lamps);
        return piece;
    }

    /// <summary>Builds a street lamp at the end of a horizontal arm.</summary>
    /// <param name="arm">Length of the arm to the right; negative for an arm to the left.</param>
    public static SceneObject Lamp(float height, float arm, Material post, Material lamp)
    {
        var piece = new SceneObject("Lamp");
        piece.Solid("Prism 5", new(0, height / 2, 0), new(0.26f, height, 0.26f), post);
        piece.Solid("Cube", new(arm / 2, height, 0), new(MathF.Abs(arm), 0.16f, 0.2f), post);
        piece.Solid("Cube", new(arm, height - 0.14f, 0), new(1.5f, 0.14f, 0.5f), lamp);
        return piece;
    }

    /// <summary>Builds three faulty lamps: one has a bad contact, one flickers, and one with sparks gets darker at `time`.</summary>
    public static SceneObject OldLamps(double time, float height, Material post, Material lamp, Material sparks)
    {
        var piece = new SceneObject("Old lamps");
        Light[] lights = [.. Enumerable.Range(-1, 3).Select(place =>
        {
            piece.Part("Post", new(place * height, 0, 0)).Take(Lamp(height, 0.3f * height, post, lamp));
            // The full intensity of these lamps is about 8, so the colour is reduced to an eighth.
            return piece.Part("Light", new((place + 0.3f) * height, 0.7f * height, 0)).Add<Light>(light =>
            {
                light.Kind = LightKind.Point;
                light.Range = 1.4f * height;
                light.Color = lamp.Color * 0.125f;
                light.Intensity = 8;
            });
        })];
        lights[0].SceneObject.Add<lightBlink>(static blink => blink.always = true);
        lights[1].SceneObject.Add<LightFlickering>();
        var fade = lights[2].SceneObject.Add<LightAnimator>();
        var rain = piece.Part("Sparks", new(1.3f * height, 0.94f * height, 0));
        rain.Add<ParticleSystem>(fall =>
        {
            fall.SetLook(Mesh.Shape("Crystal 4"), sparks);
            fall.ShapeSize = new(0.4f);
            fall.Gravity = 1;
            fall.SetFlow(rate: 18, max: 30);
            fall.SetStart(lifetime: new(0.5f, 0.9f), speed: new(0.5f, 2), size: new(0.1f, 0.2f));
        });
        var color = rain.Add<Game.Lights>();
        piece.Add<TimeAnimator>(moment =>
        {
            moment.TriggerTime = (float)time;
            moment.OnTriggered.Wire(fade, nameof(fade.AnimateLight), 2f);
            moment.OnTriggered.Wire(color, nameof(color.SwitchColor), 1);
            moment.OnReseted.Wire(fade, nameof(fade.ResetLight));
            moment.OnReseted.Wire(color, nameof(color.SwitchColor), 2);
        });
        return piece;
    }

    /// <summary>Builds a tall block with some lit windows in its front and in the side that faces the road.</summary>
    public static SceneObject Tower(int number, float width, float height, bool isLeft, Material walls, params ReadOnlySpan<Material> windows)
    {
        const float storey = 2.2f;
        var piece = new SceneObject("Tower");
        piece.Solid("Cube", new(0, height / 2, 0), new(width, height, width), walls);
        var lit = windows[Math.Abs(number) % windows.Length];
        for (var row = 1; row * storey < height - 1; row++)
            foreach (var (yaw, kind) in new[] { (0, 1), isLeft ? (-90, 3) : (90, 2) })
            {
                // Lights a part of some rows, like offices in which people still work.
                var (from, to) = (Any(number * 31 + row, kind), Any(number * 31 + row, kind + 3));
                if (MathF.Abs(from - to) < 0.25f) continue;
                var place = new Vector3(((from + to) / 2 - 0.5f) * 0.9f * width, row * storey, -width / 2 - 0.03f);
                piece.Solid("Quad", Vector3.Transform(place, Maths.FromEuler(new(0, yaw, 0))), new(MathF.Abs(to - from) * 0.9f * width, 0.7f, 1), lit,
                    new(0, yaw, 0));
            }

        return piece;
    }

    /// <summary>Adds a tube of light from each corner of `outline` to the next. The corners are given as "x,y x,y ...".</summary>
    public static SceneObject Neon(this SceneObject piece, string outline, Vector3 place, float thickness, Material tube)
    {
        var sign = piece.Part("Neon", place);
        Vector3[] corners = [.. outline.Split(' ')
            .Select(static corner => corner.Split(','))
            .Select(static at => new Vector3(Number(at[0]), Number(at[1]), 0))];
        for (var i = 1; i < corners.Length; i++)
        {
            var way = corners[i] - corners[i - 1];
            sign.Solid("Cube", (corners[i] + corners[i - 1]) / 2, new(way.Length() + thickness, thickness, thickness),
                tube, new(0, 0, MathF.Atan2(way.Y, way.X) * Maths.Degrees));
        }

        return sign;

        static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
    }
}
