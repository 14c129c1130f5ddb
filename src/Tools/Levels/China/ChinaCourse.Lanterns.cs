using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The street of lanterns: a row of tall houses on each side of the path, and lanterns above the path.
internal sealed partial class ChinaCourse
{
    // The outline of a roof with curved eaves.
    private const string Eaves = "-0.62,0.3 -0.46,0.2 -0.28,0.46 -0.12,1 0.12,1 0.28,0.46 0.46,0.2 0.62,0.3 0.5,0 -0.5,0";

    // The length of a plot along the street, and the approximate depth of a house, in world units. `StreetRoom` is the approximate distance from the
    // outermost corners of the path to the middle of the houses on the left.
    private const float Plot = 6.6f, HouseDepth = 5, StreetRoom = 6.3f;

    // The height above the water at which the ropes with lanterns are fastened, in world units.
    private const float RopeHeight = 9.6f;

    // In the street of lanterns, the camera is mostly on the right, so the houses on the right keep farther away from the path.
    private static float RoomOf(bool isLeft) => isLeft ? StreetRoom : StreetRoom + 5;

    private void BuildLanternStreet()
    {
        const int together = 4;
        var from = course.Phrase(2) + 1;
        var to = wakes - 1.2;
        var step = Plot / CourseWay.Ahead(1);
        SceneObject? row = null;
        var time = from;
        for (var i = 0; time < to; i++, time += step)
        {
            if (i % together == 0)
            {
                row = new SceneObject("Street");
                row.Add<StaticObjectsContainer>();
                course.Put(row, new(time, new(0, -Depth, CourseWay.Ahead(time)), 0));
            }

            foreach (var isLeft in new[] { true, false })
            {
                // On the right, the street opens to the river, where the great dragon surfaces.
                if (!isLeft && time > course.Bar(8.5)) continue;
                // The last houses on the right recede from the path, so that they leave a narrow window at its side and not at its corner.
                // Those on the left recede a little, so that the last corner before the slow tune stands out against open water.
                var recedes = isLeft ? 1.6f * (float)Math.Clamp(time - course.Bar(7.5), 0, 1) : 4 * (float)Math.Max(time - course.Bar(7), 0);
                var place = new Vector3(BesideAll(time, isLeft, RoomOf(isLeft) + recedes), 0, i % together * Plot);
                var floors = isLeft ? i % 3 == 1 ? 2 : 3 : i % 3 == 0 ? 1 : 2;
                AddTownHouse(row!, place, isLeft ? 1 : -1, floors);
                course.KeepFree(new(place.X, -Depth, CourseWay.Ahead(time)), 4.6f, time);
            }

            if (i % 2 == 1 && time < course.Bar(8.4)) HangLanterns(time + step / 2);
        }
    }

    // Adds a house with a landing stage. `inwards` is the side on which the path lies: 1 for the right, -1 for the left.
    private void AddTownHouse(SceneObject row, Vector3 place, int inwards, int floors)
    {
        const float floor = 2.9f, length = 0.92f * Plot;
        var house = row.Part("House", place);
        house.Solid("Cube", new(0.7f * inwards, 0.3f, 0), new(HouseDepth + 1.4f, 0.6f, Plot), paints.Wood);
        house.Solid("Cube", new((HouseDepth / 2 + 1.4f) * inwards, 0.5f, 0), new(0.24f, 0.5f, Plot), paints.Gold);
        for (var plank = 0; plank < 6; plank++)
            house.Solid("Cube", new((HouseDepth / 2 + 0.4f) * inwards, 0.62f, Plot * ((plank + 0.5f) / 6 - 0.5f)), new(1.8f, 0.1f, 0.82f), paints.Walls);
        for (var i = 0; i < floors; i++)
        {
            var size = 1 - 0.17f * i;
            var foot = floor * i + 0.7f;
            var middle = foot + 0.3f * floor;
            house.Solid("Cube", new(0, middle, 0), new(0.88f * HouseDepth * size, 0.64f * floor, 0.88f * length * size), paints.Walls);
            for (var pane = 0; pane < 4; pane++)
                house.Solid("Cube", new(0.45f * HouseDepth * size * inwards, middle, (pane - 1.5f) * 0.2f * length * size),
                    new(0.1f, 0.4f * floor, 0.15f * length * size), paints.Window);
            for (var pane = -1; pane < 2; pane++)
                house.Solid("Cube", new(0.26f * pane * HouseDepth * size, middle, -0.45f * length * size),
                    new(0.2f * HouseDepth * size, 0.4f * floor, 0.1f), paints.Window);
            house.Board(Eaves, new(0, foot + 0.58f * floor, 0), 1.1f * HouseDepth * size, 0.5f * floor, 1.06f * length * size, paints.Roof);
            house.Solid("Cube", new(0, foot + 1.08f * floor, 0), new(0.26f * HouseDepth * size, 0.16f, 1.1f * length * size), paints.Gold);
            // Red lanterns hang from the eaves.
            for (var lantern = -1; lantern < 2; lantern += 2)
                house.Solid("Sphere 8", new(0.6f * HouseDepth * size * inwards, foot + 0.46f * floor, 0.3f * lantern * length * size),
                    new(0.8f, 0.9f, 0.8f), paints.Red);
        }
    }

    // Hangs a rope with lanterns across the path, between two poles.
    private void HangLanterns(double time)
    {
        const int count = 9;
        const float inner = HouseDepth / 2 + 0.7f;
        var left = BesideAll(time, true, RoomOf(true) - inner);
        var right = BesideAll(time, false, RoomOf(false) - inner);
        var ropes = new SceneObject("Lanterns above the street");
        // Lanterns and poles rise into the sky behind the line, because they would hide the line from the camera.
        var rope = ropes.Part("Rises", default).Leaves(time + 0.4, new(0, 40, 0), 1.1f).Part("Rope", default);
        rope.Add<StaticObjectsContainer>();
        foreach (var x in new[] { left, right }) rope.Solid("Prism 5", new(x, RopeHeight / 2, 0), new(0.3f, RopeHeight + 0.4f, 0.3f), paints.Mane);
        var last = new Vector3(left, RopeHeight, 0);
        for (var i = 1; i <= count + 1; i++)
        {
            var share = (float)i / (count + 1);
            var next = new Vector3(float.Lerp(left, right, share), RopeHeight - 7.2f * share * (1 - share), 0);
            var way = next - last;
            rope.Solid("Cube", last + way / 2, new(way.Length(), 0.09f, 0.09f), paints.Gold, new(0, 0, MathF.Atan2(way.Y, way.X) * Maths.Degrees));
            last = next;
            if (i > count) break;
            rope.Solid("Sphere 8", next - new Vector3(0, 0.7f, 0), new(1.3f, 1.15f, 1.3f), i % 2 == 0 ? paints.Paper : paints.Red);
            rope.Solid("Prism 5", next - new Vector3(0, 1.45f, 0), new(0.22f, 0.5f, 0.22f), paints.Gold);
        }

        course.Put(ropes, new(time, new(0, -Depth, CourseWay.Ahead(time)), 0));
    }
}
