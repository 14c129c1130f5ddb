using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sky, the sun, and the whale that swallows the sun and gives it back.
internal sealed partial class DespacitoCourse
{
    // The sun on the horizon, relative to the end of the land, and how much higher it lies between the jaws of the whale.
    private static readonly Vector3 Sunset = new(0, -18, Daybreak.Distance + 4);
    private const float EaterSize = 0.95f;
    private static readonly Vector3 Bite = new(0, 14, 0);

    // How far whale and sun move to hide below the horizon.
    private static readonly Vector3 BelowHorizon = new(0, -48, 0);

    // The times in seconds at which the whale takes the sun (`Takes`), swallows it (`Swallows`) and gives it back (`Gives`).
    private double Takes => course.Bar(13);
    private double Swallows => course.Bar(14.8125);
    private double Gives => course.Bar(25);

    // Adds the sky and distant objects.
    private void AddHorizon()
    {
        var backdrop = new SceneObject("Horizon", course.Root);
        backdrop.Add<Backdrop>();
        var horizon = views.Horizon(backdrop);
        var ring = views.Ring(horizon);
        // The lowest views show more of the sky than usual.
        ring.Part("Sky", new(0, 14, 0)).Surround(paint.Sky, Daybreak.Distance + 8);
        AddBeams(ring);
        HangTheSun(ring);
        SwallowTheSun(ring);
        HangTheMoon(ring);
        for (var i = 0; i < 12; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            var angle = side * (15 + 6.4f * (i / 2)) + 2 * Any(i, 3);
            var (width, height) = (6 + 2 * Any(i, 4), 20 + 11 * Any(i, 5));
            horizon.Part("Side", default, new(0, angle, 0))
                .Part("Tower", new(0, -36, Daybreak.Distance + 6))
                .Answers(Heard(0, course.Song.End).Where((_, n) => n % 3 == i % 3), tower =>
                {
                    tower.stretch = new(1, 1.05f, 1);
                    tower.release = 0.3f;
                })
                .Board("-0.5,0 0.5,0 0.5,0.84 0.62,0.84 0,1 -0.62,0.84 -0.5,0.84", default, width, height, 0.1f, paint.Far);
        }
    }

    // The sun has the rings of a loudspeaker, which swell with the bass. It is hidden while it lies in the belly of the whale.
    private void HangTheSun(SceneObject ring)
    {
        const float whole = 0.66f * EaterSize;
        var back = course.Phrase(7) - 1;
        var sun = ring.Part("Sun", Sunset).Floats(Takes - 0.7, 1.2f, 1, Bite, Ease.OutBack)
            .Floats(Swallows + 0.05, 0.3f, 1, Bite - new Vector3(0, 13, 0), Ease.InQuad).Floats(Swallows + 0.4, 0.1f, 1, Bite + BelowHorizon)
            .Floats(back, 1.2f, 1, Bite, Ease.OutBack).Floats(Gives, 0.7f, 1, new(0, 12, 0), Ease.OutBack)
            // The sun sinks while the camera rises with the leap.
            .Floats(leaps, (float)LeapSeconds / 2, 2, new(0, 2, 0), Ease.OutQuad).Floats(course.Bar(27.2), 2, 1, new(0, 5, 0))
            .Part("Size", default).Swells(course.Phrase(2), 2.6f, 1, new(0.75f, 0.75f, 1))
            .Swells(Takes - 0.7, 1.2f, 1, new(whole, whole, 1)).Swells(Swallows + 0.05, 0.3f, 1, new(0.2f, 0.2f, 1))
            .Swells(back - 0.2, 0.1f, 1, new(whole, whole, 1)).Swells(Gives, 0.7f, 1, new(0.92f, 0.92f, 1), Ease.OutBack)
            .Swells(course.Phrase(8), 0.7f, 1, new(1, 1, 1), Ease.OutBack);
        for (var i = 0; i < 4; i++)
            sun.Part("Ring", new(0, 0, -0.4f * i)).Throbs(Heard(0, course.Song.End, 0.05 * (3 - i)), new(1.09f, 1.09f, 1))
                .Solid("Cylinder 40", default, new(46 - 11.5f * i, 0.1f, 46 - 11.5f * i), i % 2 == 0 ? paint.Sun : paint.Ring, new(-90, 0, 0));
        AddTail(sun);
    }

    // In the first two phrases, the upright tail of the whale stands before the sun. It flicks at the answers of the crowd and dives with the ebb.
    private void AddTail(SceneObject sun)
    {
        const float size = 1.4f, height = 8;
        PlayedNote[] answers = [.. course.Song.Played("trombone").Where(note => note.Time < draws)];
        var tail = sun.Part("Tail", new(0, 0, -2)).Leaves(draws - 0.1, new(0, -30, 0), 0.8f, Ease.InBack)
            .Part("Flicks", default).Answers(answers, static tail =>
            {
                tail.turn = new(0, 0, 13);
                tail.stretch = new(1.05f, 0.86f, 1);
                tail.attack = 0.1f;
                tail.release = 0.4f;
            })
            .Part("Sways", default).Sways(0, 2 * beat, 12, new(0, 0, 2.5f));
        // Flat, so that it stays between the sun and the other distant objects.
        tail.Transform.LocalScale = new(size, size, 0.2f);
        tail.Solid("Hull -1,0,0.7,0.7 3,0,1.1,1 8,0,2.1,2 13,0,3.2,3", new(0, height, 0), Vector3.One, paint.FarWhale, new(90, 0, 0));
        var fin = tail.Part("Fin", new(0, height, 0), new(90, 0, 0));
        fin.Transform.LocalScale = new(1.15f, 1, 1.3f);
        Whale.AddTail(fin, paint.FarWhale);
    }

    // The whale rises on the horizon with the sun between its jaws, chews and swallows. In the morning, it comes up again and lets the sun go.
    private void SwallowTheSun(SceneObject ring)
    {
        var (place, back) = (Sunset + Bite, course.Phrase(7) - 1);
        PlayedNote[] bites = [new(course.Bar(14.5), 0, 1), new(course.Bar(14.625), 0, 1)];
        ring.Part("Evening", place).Comes(Takes - 0.5, BelowHorizon, 1.1f)
            .Part("Dives", default).Leaves(Swallows + 0.25, BelowHorizon, 0.7f)
            .Part("Size", default).Take(new SunEater(paint, Heard(Takes, Swallows)).Build(bites, Swallows)).Transform.LocalScale = new(EaterSize);
        var morning = ring.Part("Morning", place).Comes(back, BelowHorizon, 1.2f)
            .Part("Dives", default).Leaves(Gives + 0.5, BelowHorizon, 1.3f).Part("Mirrored", default);
        morning.Transform.LocalScale = new(-EaterSize, EaterSize, EaterSize);
        morning.Take(new SunEater(paint, Heard(back, Gives + 1)).Build([new(course.Bar(24), 0, 1), new(Gives - 0.1, 0, -1)], null));
    }

    // The moon and a huge jellyfish rise at night.
    private void HangTheMoon(SceneObject ring)
    {
        const float far = Daybreak.Distance;
        var dawn = course.Phrase(7) - 1.6;
        ring.Part("Moon", new(13.5f, 0, far + 7)).Rises(surfaces + 0.4, new(0, -50, 0), 3, Ease.OutCubic).Part("Sets", default)
            .Leaves(dawn, new(0, -50, 0), 0.7f).Board(Daybreak.Crescent, default, 4.4f, 4.4f, 0.1f, paint.FarBelly);
        ring.Part("Great jellyfish", new(-4, -8.1f, far + 2)).Rises(surfaces - 0.2, new(0, -40, 0), 1.1f, Ease.OutCubic)
            .Part("Rises higher", default).Rises(surfaces + 2, new(0, -11, 0), 7, Ease.InOutSine)
            .Part("Away", default).Leaves(dawn, new(0, 60, 0), 0.8f)
            .Take(Jellyfish.Build(13, 3, Heard(surfaces, dawn + 1), beat, paint.Bell, paint.BellRing, paint.Arms));
    }

    // Returns the bass notes between two times, `late` seconds later.
    private PlayedNote[] Heard(double from, double to, double late = 0) =>
        [.. bass.Where(note => note > from && note < to).Select(note => new PlayedNote(note + late, 0, 1))];
}
