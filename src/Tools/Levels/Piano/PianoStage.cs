using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The conductor at the end of the hall. He leads, plays one instrument after another, and reaches farther with each leap of the tune.</summary>
internal sealed class PianoStage(CourseBuilder course, PianoPaint paint, SceneObject hall)
{
    /// <summary>
    /// Directions of the conductor in degrees to the right of straight ahead: with the double bass (`Bass`), with the violin (`Moon`), with the harp
    /// (`Harp`), before the climax (`Rise`), and while hands carry the path (`Carried`).
    /// </summary>
    public const float Bass = 18, Moon = -12, Harp = 25, Rise = 10, Carried = -40;

    /// <summary>The distance from the camera to the stage of the hall, in world units.</summary>
    public const float Distance = 77;

    // The height of a musician's waist on the stage, in world units.
    private const float Waist = -25;

    private readonly float beat = (float)course.Song.BarLength / 2;

    public void Build()
    {
        OpenTheNight();
        PlayAlone();
        LookInside(course.Phrase(5), course.Phrase(6));
        GrowAShadow(course.Phrase(8), course.Phrase(9));
        LeadAll();
    }

    // At the start the conductor stands in front of the curtain. At the end of the phrase he jumps out of the picture, and down onto the keys.
    private void OpenTheNight()
    {
        var jumps = course.Phrase(2) - 0.25;
        hall.Part("Spot", new(0, Waist + 13, Distance - 3)).Leaves(jumps, new(0, -40, 0), 0.8f, Ease.InBack)
            .Solid("Cylinder 40", default, new(33, 0.1f, 33), paint.Limelight, new(-90, 0, 0));
        var leader = hall.Part("Opening", new(0, Waist - 2, Distance - 5)).Leaves(jumps, new(0, 50, 0), 0.7f, Ease.InBack);
        leader.Transform.LocalScale = new(1.35f);
        leader.Take(paint.Conductor.Leads(0, beat, 8));
    }

    // The conductor plays one instrument after another in a spotlight.
    private void PlayAlone()
    {
        var player = paint.Soloist;
        var bass = course.Phrase(3);
        var keys = course.Phrase(4);
        var violin = course.Phrase(6);
        var harp = course.Phrase(7);
        var rise = course.Phrase(8);
        Play(player.PlaysBass(bass, beat, 16), bass + 1.1, keys, new(1, -26, Distance - 9), 1.35f, Bass, light: 42);
        Play(player.PlaysViolin(violin, beat, 16), violin, harp - 0.4, new(0, Waist + 2, Distance), 1.25f, Moon, disc: paint.Moonlight);
        Play(player.PlaysHarp(Played("piano", harp, rise), harp, beat, 16), harp + 0.1, rise - 0.4,
            new(0, Waist - 3, Distance), 1.7f, Harp, light: 38);
    }

    // In phrase 5, the lid of the piano hides the hall, and the conductor looks in over the rim.
    private void LookInside(double from, double to)
    {
        const float size = 4.5f, rim = -21;
        var lid = hall.Part("Lid", default).Comes(from - 1.2, new(0, 90, 0), 0.4f, Ease.OutQuad)
            .Part("Opens", default).Leaves(to - 1.1, new(0, 60, 0), 1.5f, Ease.InOutSine);
        for (var angle = -72; angle <= 72; angle += 24)
        {
            var board = lid.Part("Side", default, new(0, angle, 0)).Part("Board", new(0, rim, Distance - 1));
            board.Solid("Cube", new(0, 25, 0), new(33, 56, 0.2f), paint.Lid);
            // The lid reflects the strings.
            for (var cord = -3; cord <= 3; cord++) board.Solid("Cube", new(cord * 4.6f, 25, -0.3f), new(0.35f, 56, 0.1f), paint.Trim);
        }

        var giant = hall.Part("Giant", new(0, rim - 2, Distance - 4)).Comes(from + 0.2, new(0, -32, 0), 1.2f)
            .Part("Ducks", default).Leaves(to - 0.9, new(0, -38, 0), 0.6f, Ease.InBack);
        giant.Transform.LocalScale = new(size);
        giant.Take(paint.Conductor.Looks(from, beat, 8));
        foreach (var side in new[] { -1, 1 }) giant.Part("Hand", new(side * 2.9f, 0.5f, -1.5f)).Take(paint.Conductor.Grips(side));
        // Wide windows also show two giant hammers, which strike alternately.
        foreach (var side in new[] { -1, 1 })
        {
            var blows = course.Beats(from + (side > 0 ? 2 * beat : 0), to - 1, every: 2).Select(static blow => new PlayedNote(blow, 0, 1));
            var hammer = hall.Part("Side", default, new(0, side * 31, 0)).Part("Hammer", new(0, rim - 11, Distance - 3)).Comes(from + 0.4, new(0, -40, 0), 1)
                .Part("Goes", default).Leaves(to - 1.3, new(0, -44, 0), 0.7f, Ease.InBack).Part("Raised", default, new(0, 0, side * -14))
                .Part("Falls", default).Answers(blows, turn: new(0, 0, side * 34), attack: 0.1f, release: 1);
            hammer.Take(paint.Conductor.Hammer(-side));
        }
    }

    // Before the climax, a circle of light on the curtain shows the conductor's shadow, which grows with each bar.
    private void GrowAShadow(double rise, double climax)
    {
        var place = hall.Part("Side", default, new(0, Rise, 0));
        place.Part("Light", new(0, -11, Distance - 1.7f)).Leaves(climax - 0.5, new(0, -44, 0), 1, Ease.InBack)
            .Part("Halo", default).Grows(rise - 0.1, 1, Ease.InOutSine)
            .Part("Growth", default).Swells(rise + beat, 6 * beat, 1, new(1.4f))
            .Solid("Cylinder 48", default, new(29.5f, 0.1f, 29.5f), paint.Limelight, new(-90, 0, 0));
        var shadow = place.Part("Shadow", new(0, Waist, Distance - 2.8f)).Leaves(climax - 0.5, new(0, -44, 0), 1, Ease.InBack)
            .Part("Comes", default).Comes(rise, new(0, -30, 0), 0.9f, Ease.OutCubic);
        for (var bar = 1; bar < 4; bar++)
            shadow = shadow.Part("Growth", default).Swells(rise + 2 * bar * beat - 0.1, 0.5f, 1, new(1.17f), Ease.OutBack);
        shadow = shadow.Part("Flat", default);
        shadow.Transform.LocalScale = new(1.15f, 1.15f, 0.02f);
        shadow.Take(paint.Shadow.Leads(rise, beat, 8));
    }

    private void LeadAll()
    {
        var rise = course.Phrase(8);
        var climax = course.Phrase(9);
        var all = course.Phrase(10);
        var last = course.Phrase(11);
        // The musicians stay on stage long after the finish.
        var end = course.Song.End + 60;
        // The conductor turns back to the middle together with the camera.
        var leader = hall.Part("Side", default, new(0, Rise, 0)).Ticks(climax - 0.6, 2, 1, new(0, -Rise, 0), Ease.InOutSine)
            .Part("Side", default).Ticks(all - 0.6, 2, 1, new(0, Carried, 0), Ease.InOutSine)
            .Part("Side", default).Ticks(last - 0.6, 1.6f, 1, new(0, -Carried, 0), Ease.InOutSine)
            .Part("Leader", new(0, Waist, Distance - 4)).Comes(rise - 0.9, new(0, -26, 0), 0.9f)
            // He steps back from the rail as soon as the curtain behind him is open.
            .Part("Steps back", default).Floats(climax - 0.2, 0.8f, 1, new(0, 0, 3))
            // At the end the conductor towers over the orchestra.
            .Part("Towers", default).Floats(last - 0.3, 1, 1, new(0, 2, 0))
            .Part("Grows", default).Swells(last - 0.3, 1, 1, new(1.2f), Ease.OutBack)
            .Part("Growth", default).Swells(climax - 0.2, 0.8f, 1, new(1.4f), Ease.OutBack).Part("Size", default);
        leader.Transform.LocalScale = new(0.8f);
        leader.Take(paint.Conductor.Leads(rise, beat, 56, (PianoLeaps.Last(course), course.Song.End)));
        Play(paint.Soloist.PlaysViolin(last, beat, 24), last + 0.5 * beat, end, new(-18.5f, Waist, Distance), 0.76f, light: 0);
        Play(paint.Soloist.PlaysBass(last, beat, 24), last + beat, end, new(18, Waist, Distance), 0.8f, light: 0);
    }

    private void Play(SceneObject player, double from, double to, Vector3 place, float size, float angle = 0, float light = 29, Material? disc = null)
    {
        var stage = hall.Part("Side", default, new(0, angle, 0)).Part("Player", place).Leaves(to - 0.5, new(0, -34, 0), 0.5f, Ease.InBack);
        if (light > 0)
            stage.Part("Light", new(0, -14 - place.Y, Distance + 0.9f - place.Z)).Grows(from - 0.6, 0.9f, Ease.InOutSine)
                .Solid("Cylinder 40", default, new(light, 0.1f, light), disc ?? paint.Limelight, new(-90, 0, 0));
        stage.Part("Rise", default).Comes(from - 0.5, new(0, -26, 0), 0.9f).Take(player);
        player.Transform.LocalScale = new(size);
    }

    private PlayedNote[] Played(string voice, double from, double to) =>
        [.. course.Song.Played(voice).Where(note => note.Time > from - 0.1 && note.Time < to - 0.1)];
}
