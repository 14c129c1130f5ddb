using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The pond, with carp, the reflection of the sun, and a red bridge.
internal sealed partial class SamuraiCourse
{
    private void PaintThePond()
    {
        PaintWater(course.Phrase(3) + 0.5, course.Phrase(4) - 0.5);
        AddCarp();
        ReflectTheSun();
        BuildTheBridge();
    }

    // Carp swim over the paper along with the line.
    private void AddCarp()
    {
        var from = course.Phrase(3);
        var to = Rises;
        var shoal = course.Root.Part("Shoal", new(0, -4, 0));
        // The height stays, here and for the birds: a destroyed line falls, and would pull them below the paper.
        shoal.Add<LineCompanion>(static goes =>
        {
            goes.LerpSpeed = new(1.2f, 0, 60);
            goes.offset = new(0, -Depth - 0.3f, 0);
        });
        foreach (var (i, (place, size, body, patches)) in new[]
            {
                (new Vector3(-8, 0, 3), 1.25f, paints.Page, paints.Flat), (new(8, 0.06f, 13), 1.1f, paints.Flat, paints.Page),
                (new(-6, 0.12f, 25), 0.9f, paints.Page, paints.Dry),
            }.Index())
        {
            var fish = shoal.Part("Fish", place).Leaves(to + 0.2 * i, new(0, 0, 60), 1.4f)
                .Part("Comes", default).Comes(from + 0.3 * i, new(0, 0, -60), 2.2f, Ease.OutCubic)
                .Part("Swims", default).Floats(from, (6 + i) * beat, 4, new(i == 2 ? 11 : 0, 0, i == 0 ? 9 : -6))
                .Part("Size", default, new(0, i == 2 ? 14 : 0, 0));
            fish.Transform.LocalScale = new(size, 1, size);
            fish.Take(Koi.Build(from, to + 2, beat, body, patches, paints.Strong));
        }
    }

    // The reflection of the sun goes along with the line.
    private void ReflectTheSun()
    {
        const float radius = 10;
        var from = course.Phrase(3) + 0.2;
        var to = Rises;
        var mirror = new SceneObject("Reflection");
        var follow = mirror.Add<BackgroundFollowPlayer>(static follow => follow.followYAxis = false);
        mirror.CallsOnce(from, follow, nameof(follow.StartFollow), nameof(follow.Reset));
        var sun = mirror.Part("Sinks", default).Shrinks(to, new(0.01f, 1, 0.01f), 0.9f).Part("Sun", default).Grows(from, 1.6f, Ease.OutCubic);
        // Bands of water cross the lower part of the sun.
        foreach (var (top, low) in new[] { (radius, -0.4f), (-1.2f, -4.6f), (-5.2f, -6.9f), (-7.7f, -8.5f) })
            sun.Solid("Sheet " + Ink.Shape([.. Edge(top, low, 1), .. Edge(low, top, -1)]), default, Vector3.One, paints.Flat);
        course.Put(mirror, course.On(from).Straight.Moved(-9, 20).Up(0.13f - Depth));

        static IEnumerable<Vector3> Edge(float from, float to, int side) => Enumerable.Range(0, 13).Select(i => float.Lerp(from, to, i / 12f))
            .Select(y => new Vector3(side * MathF.Sqrt(Math.Max(radius * radius - y * y, 0.01f)), y, 0));
    }

    // Builds the bridge: black planks on red beams, which stand in the water.
    private void BuildTheBridge()
    {
        const double deckLead = 2.4, beamLead = 3.4;
        var (from, to, _) = Ascents[0];
        // Each plank turns over and shows a red underside.
        foreach (var plank in course.LayPlanks(from, to, paints.Path, 1.1f, 0.12f, static (plank, comes, _) => plank.Unfolds(comes, new(0, 0, 150), 0.6f), deckLead))
            plank.Solid("Cube", new(0, -0.46f, 0), new(0.98f, 0.2f, 0.98f), paints.Flat);
        foreach (var (i, beam) in course.LayPlanks(from, to, paints.Flat, 2.4f, 0, static (beam, comes, _) => beam.Grows(comes, 0.4f), beamLead).Index())
        {
            var place = beam.Transform;
            place.LocalPosition -= new Vector3(0, 0.42f, 0);
            place.LocalScale += new Vector3(0.9f, 0, 0);
            if (i % 2 == 0) AddPosts(beam, place.LocalPosition.Z / CourseWay.Ahead(1) - beamLead);
        }
    }

    // Adds a post below each end of a beam, unless the beam lies on the ground.
    private void AddPosts(SceneObject beam, double time)
    {
        var place = beam.Transform;
        var height = place.LocalPosition.Y + Depth;
        if (height < 1) return;
        foreach (var side in new[] { -1, 1 })
            beam.Parent!.Part("Post", place.LocalPosition + place.Right * (side * place.LocalScale.X * 0.44f) - new Vector3(0, height, 0))
                .Flows(time, 0.4f, isUpwards: true).Solid("Cube", new(0, height / 2, 0), new(0.4f, height, 0.4f), paints.Shade);
    }
}
