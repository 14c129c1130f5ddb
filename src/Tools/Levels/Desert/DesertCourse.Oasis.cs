/*
 * Builds the lake, two groups of mirages and the camp beside the path, mostly from times on the
 * path that course turns into places. FillTheLake and LightTheFire reserve their ground with
 * KeepFree, while lamps, tents and palms look for room with PutFree or FindRoom. Reservations
 * therefore have to come before the searches, which is why DreamOfWater fills the lake first and
 * MakeCamp starts with the fires. Sides mostly alternate with the index of the loop, and a flag
 * that is true means left.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The lake, the mirages and the camp.
internal sealed partial class DesertCourse
{
    // Adds the lake, and mirages of water, plants and tents.
    private void DreamOfWater()
    {
        FillTheLake();
        course.AddTeleport(shimmer);
        // What the callback adds is tied to a time 0.01 before the jump, so the scenery is already
        // there when the line arrives.
        course.SeenFrom(shimmer - 0.01, () =>
        {
            Water(shimmer + 2.4, true, 11, 3);
            foreach (var (i, time) in new[] { 1.6, 2.2, 3.2 }.Index()) Grow(i, shimmer + time, true, 6);
        });

        course.AddIllusion(mirage);
        course.SeenFrom(mirage - 0.01, () =>
        {
            foreach (var (i, time) in new[] { 1.9, 3.4, 5.4, 7.4 }.Index()) Water(mirage + time, i % 2 == 0, 11, 3.5f);
            foreach (var (i, time) in course.Beats(mirage - 0.4, mirage + 9, every: 1.75).Index())
            {
                // Palm and lamp share a side, and grass and tent take the other. With i = 0, palm
                // and lamp are on the left and grass and tent on the right; with i = 3 it is the
                // reverse. Only every third place has a tent.
                Grow(i, time, i % 2 == 0, 5.5f + 3 * Any(i, 31));
                if (i % 3 == 0) course.PutFree(Fair.Tent(beat, 4, 4, paints.Pale, paints.Accent, paints.Accent), time + 0.4, i % 2 == 1, 2.4f, 4, farthest: 16);
                course.PutFree(Woods.Grass(i, beat, 1.6f, paints.Leaf), time, i % 2 == 1, 0.8f, 1.4f);
                course.PutFree(DesertCamp.Lamp(i, beat, paints), time, i % 2 == 0, 0.6f, 0.9f);
            }
        });

        // The least distance from the path depends on the side: 0.4 on the left, but 6 on the
        // right.
        void Grow(int number, double time, bool isLeft, float height) =>
            course.PutFree(Woods.Palm(0, beat, height, paints.Stone, paints.Leaf), time, isLeft, 3, height, isLeft ? 0.4f : 6, 22);

        void Water(double time, bool isLeft, float size, float away)
        {
            var pool = new SceneObject("Pool");
            pool.Solid("Cylinder 20", new(0, 0.12f, 0), new(size * 1.5f, 0.02f, size), paints.Pool);
            // The green disc is 1.2 wider than the water and lies 0.035 lower, so a rim of 0.6
            // shows around the pool and the two surfaces do not flicker into each other.
            pool.Solid("Cylinder 20", new(0, 0.085f, 0), new(size * 1.5f + 1.2f, 0.02f, size + 1.2f), paints.Leaf);
            course.Put(pool, course.OnGround(time, isLeft, away + size / 2));
        }
    }

    // A lake beside the path, on which the moonlight flickers with the guitar.
    private void FillTheLake()
    {
        const float shore = 1.6f;
        var lake = new SceneObject("Lake", course.Root);
        var fills = course.Phrase(4) + 0.4;
        foreach (var (time, size) in new[] { (40.6, 26f), (43.4, 38), (46.6, 30) })
        {
            // Half the size is added to the distance, so the near edge of the water stays 5 from
            // the path: a size of 26 puts the middle at 18, and a size of 38 puts it at 24.
            var place = course.OnGround(time, true, 5 + size / 2).Place;
            course.KeepFree(place, size / 2, time);
            var water = lake.Part("Water", place).Grows(fills, 2, Ease.OutCubic);
            water.Solid("Cylinder 40", new(0, 0.085f, 0), new(size + shore, 0.01f, size + shore), paints.Leaf);
            water.Solid("Cylinder 40", new(0, 0.12f, 0), new(size, 0.01f, size), paints.Lake);
        }

        const int lines = 9;
        // Only the guitar notes between the fourth phrase and the mirage count, without the ones
        // exactly at either end.
        PlayedNote[] notes = [.. course.Song.Played("guitar").Where(note => note.Time > course.Phrase(4) && note.Time < mirage)];
        // The light lies on the second and largest water, at the same time of 43.4, and is raised
        // to 0.18 so that it stays above the surface at 0.12. It grows together with the water.
        var light = lake.Part("Light", course.OnGround(43.4, true, 22).Up(0.18f).Place, new(0, Night, 0)).Grows(fills, 2, Ease.OutCubic);
        for (var i = 0; i < lines; i++)
            light.Part("Line", new(1.6f * Any(i, 95), 0, 3.4f * i - 14))
                .Answers(notes.Where((_, note) => note % 3 == i % 3), static line => (line.stretch, line.attack, line.release) = (new(1.9f, 1, 1), 0.05f, 0.4f))
                .Solid("Cylinder 12", default, new(2.4f + 0.6f * i, 0.01f, 0.8f), paints.Pale);
    }

    // Camels rest around a fire. `scale` enlarges the whole group.
    private void LightTheFire(double time, float right, float ahead, float scale)
    {
        const float size = 2.8f, away = 4.2f;
        var middle = course.OnGround(time, right, ahead);
        // The radius reaches past the camels and grows with the scale: 4.2 + 1.4 = 5.6 at scale 1,
        // and 6.72 at scale 1.2.
        course.KeepFree(middle.Place, scale * (away + 0.5f * size), time);
        var group = new SceneObject("Camels around a fire");
        // The scale is set on an inner part, so it stays apart from the place that Put gives to
        // the group.
        var camp = group.Part("Size", default);
        camp.Transform.LocalScale = new(scale);
        // The angles leave the widest gap, 160 degrees, between the camels at 100 and -100.
        foreach (var yaw in new[] { -100, 10, 100 })
            camp.Part("Place", default, new(0, yaw, 0)).Part("Camel", new(0, 0, away), new(0, 110, 0)).Take(DesertCaravan.Rest(size, paints.Coat, paints.Blanket, paints.Dark));
        // Five logs, 72 degrees apart, close the circle. A tilt of 78 degrees leaves them 12
        // degrees short of lying flat.
        for (var i = 0; i < 5; i++)
            camp.Solid("Cylinder 6", new(0, 0.3f, 0), new(0.4f, 3, 0.4f), paints.Dark, new(78, 72 * i, 0));
        var flame = camp.Part("Flame", new(0, 0.3f, 0)).Swells(0, beat, -1, new(0.9f, 1.25f, 0.9f));
        flame.Solid("Cone 6", new(0, 1.3f, 0), new(1.5f, 2.6f, 1.5f), paints.Candle);
        camp.Glow(new(0, 0.14f, 0), 18, paints.Glow, new Color(1, 0.6f, 0.26f).WithAlpha(0.6f), tilt: 90);
        course.Put(group, middle);
    }

    /// <summary>
    /// Sets up fires, resting camels, lamps, tents and palms. The fires must stay first, because
    /// they reserve the ground that the later searches have to leave free.
    /// </summary>
    private void MakeCamp()
    {
        // The fires lie on the sand that the path leaves free in narrow windows.
        foreach (var (time, right, ahead, scale) in new[] { (37.5, 3.1f, -13.1f, 1f), (42, 10.4f, -8.4f, 1), (62.5, 6.6f, -15.4f, 1.2f) }) LightTheFire(time, right, ahead, scale);
        // A camel and its calf rest beside the last sundial.
        foreach (var (right, ahead, size) in new[] { (-0.2f, -23.2f, 1.8f), (2.3f, -24.8f, 1) })
            course.Put(DesertCaravan.Rest(size, paints.Coat, paints.Blanket, paints.Dark), course.OnGround(91.8, right, ahead) with { Yaw = 100 });
        foreach (var (i, time) in course.Beats(course.Phrase(4) + 2, mirage - 2.4, every: 4).Index())
        {
            var isLeft = i % 2 == 0;
            course.PutFree(DesertCamp.Lamp(i, beat, paints), time, isLeft, 0.6f, 0.9f);
            // Every third place gets a tent opposite its lamp. The others get a palm on the left,
            // the side of the lake, and go without one if FindRoom returns null.
            if (i % 3 == 0) course.PutFree(Fair.Tent(beat, 4, 4, paints.Pale, paints.Accent, paints.Accent), time + 0.3, !isLeft, 2.4f, 4, farthest: 16);
            else if (course.FindRoom(time + 0.3, true, 3, 7, farthest: 18) is { } shore)
                course.Put(Woods.Palm(0, beat, 5.5f + 3 * Any(i, 31), paints.Stone, paints.Leaf), shore);
        }
    }
}
