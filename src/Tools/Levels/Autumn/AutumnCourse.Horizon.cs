using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Sun, moon, clouds and everything else that moves with the camera.
internal sealed partial class AutumnCourse
{
    // The distance of the sun from the camera in world units. The sun is nearer than the end of the fog, and farther than the stag.
    private const float SunDistance = 124;

    private void AddHorizon()
    {
        var backdrop = new SceneObject("Horizon", course.Root);
        backdrop.Add<Backdrop>();
        // At the finish the camera rises by about this height within two seconds.
        const float rise = 9;
        var sky = views.Horizon(backdrop).Part("Finish", default).Floats(course.Song.End, 2, 1, new(0, -rise, 0));
        var ring = views.Ring(sky);
        AddHills(ring);
        AddSuns(sky, ring);
        AddNight(ring);
        AddFarBalloons(sky);
        AddFlocks(sky);
        AddStorm(ring);
    }

    // Adds hills where the fog has swallowed the land, so that no edge of the land shows.
    private void AddHills(SceneObject ring)
    {
        const float farther = 1.44f, foot = -13;
        // The foot of the hills stays at the height of the land.
        var hills = ring.Part("Hills", new(0, (1 - farther) * Daybreak.At(0, foot).Y, 0));
        hills.Transform.LocalScale = new(farther);
        foreach (var angle in new[] { -90, 0, 90 }) hills.Part("Side", default, new(0, angle, 0)).AddHills(foot, 4, 1, paints.Hills);
    }

    // Adds the morning sun, before which the stag waits, and the evening sun, which becomes the moon at the house.
    private void AddSuns(SceneObject sky, SceneObject ring)
    {
        ring.Part("Morning", new(-8.5f, -13, SunDistance)).Leaves(course.Phrase(3) - 0.4, new(0, -70, 0), 1.6f).Disc(64, paints.Sun);
        var (evening, end) = (course.Phrase(8), course.Song.End);
        sky.Part("Evening", new(0, -12, SunDistance)).Floats(evening, (float)(end - evening), 1, new(14, -5, 0), Ease.InQuad)
            .Part("Rise", default).Grows(evening - 0.4, 1.6f, Ease.OutCubic).Disc(58, paints.Sun);
    }

    // Adds the full moon in front of the storm clouds, and the stag as a dark figure before it. He leaps on the spot at the late tugs.
    private void AddNight(SceneObject ring)
    {
        const float size = 0.5f;
        var night = ring.Part("Night", new(-7, -6, Daybreak.Distance + 1)).Leaves(course.Phrase(6) - Cut, new(0, -60, 0), Cut)
            .Part("Comes", default).Comes(course.Phrase(5) - Cut, new(0, -60, 0), Cut);
        night.Disc(30, paints.Sun);
        var stag = new GreatStag(paints.NightCoat).Listens(course.Beats(course.Phrase(5), course.PhraseEnd(5), every: 1.5));
        night.Part("Stands", new(0, -13, -2)).Take(stag.Runs(default, size, null, Chase(36, default, default)));
    }

    private void AddFarBalloons(SceneObject sky)
    {
        foreach (var (i, angle) in new[] { -9, 8, -1, 16, -20, 29, -35, 44 }.Index())
            sky.Part("Side", default, new(0, angle, 0)).Part("Balloon", Daybreak.At(0, -12 + 1.6f * (i * 2 % 5)))
                .Take(balloons.Far(i, course.Phrase(3) - 2 + 2 * i * beat, course.Phrase(4) - 1 + 0.2 * i, 2.4f + 2.6f * Any(i, 43)));
    }

    private void AddFlocks(SceneObject sky)
    {
        Add(-4, 6, 1, 9, 1).Leaves(course.Phrase(2) + 1, new(-70, 20, 0), 5);
        Add(0, -8, 12, 7, 0.8f).Leaves(course.Phrase(3) + 2, new(-70, 20, 0), 5);
        Add(0, -7, course.Bar(40), 9, 1).Leaves(course.Phrase(7) - 2, new(-70, 20, 0), 3);
        var evening = course.Phrase(8);
        sky.Part("Evening flock", Daybreak.At(0, -5)).Leaves(course.Phrase(9) - 0.4, new(-60, 16, 0), 2).Part("Comes", default)
            .Comes(evening - 0.2, new(50, 6, 0), 4, Ease.OutSine).Take(Geese.Flock(evening + 5.5, 11, 1.1f, beat, paints.FarRoof));

        SceneObject Add(float right, float elevation, double time, int count, float size) =>
            sky.Part("Flock", Daybreak.At(right, elevation)).Take(Geese.Flock(time, count, size, beat, paints.FarRoof));
    }

    private void AddStorm(SceneObject ring)
    {
        var clouds = new StormClouds(paints, beat);
        ring.Part("Storm", new(0, 7, Daybreak.Distance + 2))
            .Take(clouds.Storm(course.Bar(27.5), course.Phrase(5), course.Phrase(6) - Cut, [course.Bar(29), course.Bar(31), course.Bar(33), course.Bar(35)]));
        ring.Part("Bank", new(0, 0, Daybreak.Distance + 2))
            .Take(clouds.Bank(course.Phrase(6) + 0.4, course.Phrase(7) - 2.4, course.Phrase(7) - Cut, [course.Bar(42), course.Bar(43) + beat, course.Bar(44)]));
        ring.Part("Farm", new(-1.5f, -16, Daybreak.Distance + 0.3f))
            .Take(new HillFarm(paints, beat).Build(course.Phrase(6) - Cut, course.Bar(41), course.Bar(43), course.Bar(44)));
        course.Root.Part("Whirlwind", Beneath(course.Phrase(7)))
            .Take(new Whirlwind(paints, beat, course.Phrase(7) - Cut, course.Bar(47), road.Storm.From, course.Phrase(8) - 1.5).Build(kite));
    }
}
