/*
 * Assembles a small garden from coloured primitive shapes, all added to the `MenuModel` that the
 * caller passes in. The ground is laid with its top at y = 0, and the two local functions then set
 * flowers and mushrooms on that plane, with `place` as the foot of each plant. Widths grow with
 * `size`, while `height` is in model units.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of a garden that wakes up.</summary>
internal static class SpringModel
{
    public static void Build(MenuModel model)
    {
        // The top is at -0.3 + 0.6 / 2 = 0, so a change here lifts or buries the plants.
        model.Add("Cube", "#2C9A66", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#0F5A4C", new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.Add("Cylinder 20", "#46B47A", new(-1.5f, 0.01f, 1.2f), new(1.9f, 0.02f, 1.9f));
        model.AddWay("#FF9C88", new(-2.1f, 0, -1.8f), new(-0.2f, 0, -1.8f), new(-0.2f, 0, 0.1f), new(2.1f, 0, 0.1f));
        Flower(new(1.3f, 0, 1.7f), 2.5f, 1.6f, "#FF4484", "#FFCF3A");
        Flower(new(-1.5f, 0, -0.6f), 1.2f, 0.6f, "#FFE3EC", "#FFCF3A");
        Flower(new(0.2f, 0, 0.9f), 1, 0.4f, "#FFE3EC", "#FFCF3A");
        Flower(new(1.9f, 0, -1), 1.1f, 0.3f, "#FFC23A", "#B4561C");
        Flower(new(0.9f, 0, -1.9f), 1, 0.3f, "#FF4484", "#FFCF3A");
        Mushroom(new(-1.3f, 0, 1.4f), 2.1f, 1.1f);
        Mushroom(new(-2.1f, 0, 0.3f), 1, 0.5f);

        // Each flower faces the viewer and turns like a wheel.
        void Flower(Vector3 place, float size, float height, string petals, string heart)
        {
            // The stem is shifted to -x and +z, which is behind the tilted head.
            model.Add("Prism 5", "#1F7A52", place + new Vector3(-0.12f * size, height / 2 - 0.05f * size, 0.12f * size),
                new(0.09f * size, height, 0.09f * size));
            var angles = new Vector3(-46, -45, 0);
            var head = model.Add("Petals 7", petals, place + new Vector3(0, height, 0), new(size, 0.3f * size, size), angles);
            head.Add<SimpleRotate>(turn => turn.DegPerSec = 24);
            // The heart is added to the model and not to the head, so the turning leaves it alone.
            model.Add("Sphere 10", heart, place + new Vector3(-0.03f * size, height, -0.03f * size), new(0.34f * size, 0.2f * size, 0.34f * size), angles);
        }

        void Mushroom(Vector3 place, float size, float height)
        {
            model.Add("Cylinder 10", "#FFE9DC", place + new Vector3(0, height / 2, 0), new(0.3f * size, height, 0.3f * size));
            model.Add("Sphere 16", "#F2335F", place + new Vector3(0, height, 0), new(size, 0.8f * size, size));
            foreach (var (down, around) in new[] { (14f, 315f), (48, 340), (48, 280), (50, 220), (50, 40), (76, 310), (76, 255), (78, 5) })
            {
                // `down` is the angle from the top of the cap. The factors are half of the cap's
                // scale, 0.8 and 1, which keeps the dots on its surface: 48 degrees gives 0.27 up
                // and 0.37 out, times `size`.
                var (level, aside) = (MathF.Cos(down * Maths.Radians) * 0.4f, MathF.Sin(down * Maths.Radians) * 0.5f);
                var spot = new Vector3(aside * MathF.Cos(around * Maths.Radians), level, aside * MathF.Sin(around * Maths.Radians));
                model.Add("Sphere 6", "#FFF4EE", place + new Vector3(0, height, 0) + spot * size, new Vector3(0.17f, 0.12f, 0.17f) * size);
            }
        }
    }
}
