using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The caller, a pelican, and the crowd, shells that answer him.
internal sealed partial class DespacitoCourse
{
    // The height of the sea's edge in the backdrop.
    private const float SeaLine = -18;

    // The distance from the finish to the pelican that waits there, in world units.
    private const float Goal = 22;

    private PlayedNote[] Called(double from, double to) => Sung(from, to, "steel");

    private PlayedNote[] Answered(double from, double to) => Sung(from, to, "harmonica", "trombone");

    private PlayedNote[] Sung(double from, double to, params string[] voices) =>
        [.. voices.SelectMany(voice => course.Song.Played(voice)).Where(note => note.Time > from - 0.1 && note.Time < to + 0.1)
            .Select(static note => note with { Strength = 1 }).OrderBy(static note => note.Time)];

    // Places the pelican at the horizon, larger or smaller in each phrase.
    private void PlaceTheCaller(SceneObject ring)
    {
        Call(-1, course.Phrase(2) - 0.5, new(-6, 0, 0), 1.05f, 14);
        Call(course.Phrase(2) - 0.2, draws + 0.4, new(3, -1.5f, 0), 0.72f, 190, isWinged: true);
        // The pelican leaps up and plunges into the sea before the line dives.
        Call(course.Bar(13.25), dives - 0.7, new(-7, 0, 0), 0.8f, 10).Size
            .Floats(dives - 2.1, 0.8f, 1, new(1, 12, 0), Ease.OutQuad).Ticks(dives - 1.6, 0.7f, 1, new(0, 0, -84), Ease.InOutSine);
        Call(surfaces + 0.4, course.Phrase(7) - 1, new(9.5f, 0, -3), 0.42f, 196);
        var (dawn, notes) = (course.Phrase(7) - 0.6, Answered(course.Phrase(7) - 0.6, course.Phrase(8)));
        var singer = Call(dawn, course.Phrase(8) - 0.4, new(-6, 0, 0), 0.76f, 10, lifted: 30);
        singer.Pelican.Carries(Clam.Build(2.1f, notes, paint.FarClam), Clam.Build(2.4f, notes, paint.FarClam), Clam.Build(2, notes, paint.FarClam));
        // The pelican grows at the beginning of bars 24 to 26.
        foreach (var (i, size) in new[] { 0.82f, 0.88f, 0.94f }.Index())
            singer.Size.Swells(course.Bar(24 + i), 0.5f, 1, new(size / 0.76f), Ease.OutBack);
        Plunge(ring);
        RaiseTheRows(ring);

        (SceneObject Size, SceneObject Pelican) Call(double from, double to, Vector3 place, float size, float yaw, float lifted = 3, bool isWinged = false)
        {
            var caller = ring.Part("Caller", place + new Vector3(0, SeaLine, Daybreak.Distance + 2)).Comes(from, new(0, -40, 0), 0.8f)
                .Part("Away", default).Leaves(to, new(0, -40, 0), 0.7f).Part("Turned", default, new(0, yaw, 0));
            caller.Transform.LocalScale = new(size);
            var pelican = Pelican.Build(Called(from, to), beat, paint.FarPelican, lifted, isWinged).Within(from, to);
            caller.Take(pelican);
            return (caller, pelican);
        }
    }

    // The pelican sinks head first through the deep water, as slowly as the crowd sings there.
    private void Plunge(SceneObject ring)
    {
        var diver = ring.Part("Diver", new(-9, -6.5f, Daybreak.Distance + 2)).Comes(dives - 0.4, new(0, 30, 0), 6.4f, Ease.OutSine)
            .Part("Away", default).Leaves(surfaces - 1.2, new(0, 60, 0), 0.9f).Part("Turned", default, new(0, 0, -68));
        diver.Transform.LocalScale = new(0.62f);
        diver.Take(Pelican.Build(Called(dives, surfaces), beat, paint.FarPelican).Within(dives, surfaces));
    }

    // The crowd rises from the night sea in three rows, and sings the caller's tune.
    private void RaiseTheRows(SceneObject ring)
    {
        const float size = 4.3f;
        var (from, to) = (surfaces + 0.2, course.Phrase(7) - 0.8);
        var notes = Answered(from, to);
        for (var row = 0; row < 3; row++)
        {
            var stand = ring.Part("Row", new(-7, SeaLine + 1.4f * size * row, Daybreak.Distance + 2 + 2 * row))
                .Comes(from + row * course.Song.BarLength, new(0, -40, 0), 1).Part("Away", default).Leaves(to, new(0, -50, 0), 0.8f);
            for (var i = 0; i < 3 - row; i++)
                stand.Part("Singer", new((i - (2 - row) / 2f) * 2.1f * size, 0, 0)).Take(Clam.Build(size, notes, paint.FarClam, rest: 32));
        }
    }

    // The pelican falls onto the dry sea bed. When it tries to sing, two shells bite into its beak. Then it flees.
    private void CatchTheCaller()
    {
        const float size = 0.4f;
        var (men, women, until) = (course.Bar(7.5), course.Bar(8.25), course.Bar(9));
        course.Depth = Flats;
        if (course.FindRoom(course.Bar(8.4), isLeft: true, 5.4f, 3, 0.6f, 12) is { } spot)
        {
            var piece = new SceneObject("Caught");
            // The pelican leans back, so that the player sees its side from above.
            var lies = piece.Part("Flees", default).Leaves(until - 0.3, new(-8, 34, 40), 0.9f)
                .Part("Falls", default).Lands(course.Phrase(3) + beat, 40, beat).Part("Lies", new(-2, 1.8f, -2.6f), new(38, 0, 0));
            lies.Transform.LocalScale = new(size);
            lies.Take(Pelican.Build(Called(course.Phrase(3), until), beat, paint.Pelican, isWinged: true)
                .Gagged((men, Clam.Build(3.6f, Answered(men, until), paint.Clam)), (women, Clam.Build(3.2f, Answered(women, until), paint.OtherClam))));
            course.Put(piece, spot);
        }

        course.Depth = Depth;
    }

    // The pelican waits behind the finish with the crowd in its pouch.
    private void WaitAtTheGoal()
    {
        const float size = 0.62f;
        var (end, from) = (course.Song.End, course.Phrase(8));
        course.HasGoldenGate = false;
        var spot = course.On(end).Straight.Moved(-3, Goal);
        var notes = Answered(from, end + 1);
        var piece = new SceneObject("Singers");
        piece.Add<Landmark>();
        var foam = piece.Part("Foam", new(-3, 0.5f, 0)).Grows(from, 0.8f).Part("Swell", default).Swells(from, 2 * beat, 8, new(1.06f, 1, 1.06f));
        foam.Solid("Cylinder 24", default, new(26, 0.02f, 17), paint.Spray);
        foam.Solid("Cylinder 24", new(0, 0.03f, 0), new(22, 0.02f, 13), paint.Crest);
        var caller = piece.Part("Rise", default).Comes(from, new(0, -32, 0), 1.2f * beat).Part("Turned", default, new(0, 26, 0));
        caller.Transform.LocalScale = new(size);
        caller.Take(Pelican.Build(Called(from, end + 1), beat, paint.Pelican, lifted: 42, isWinged: true)
            .Carries(Clam.Build(2.1f, notes, paint.Clam), Clam.Build(2.4f, notes, paint.OtherClam), Clam.Build(2, notes, paint.Clam)));
        course.Put(piece, spot with { Place = spot.Place with { Y = Flood } });
        // The crowd lines the lane that leads to the pelican.
        for (var i = 0; i < 6; i++)
        {
            var (side, row) = (i % 2 == 0 ? -1 : 1, i / 2);
            var clam = new SceneObject("Guest");
            clam.Part("Rise", default).Comes(from + row * beat, new(0, -6, 0), beat)
                .Take(Clam.Build(2.1f + 0.3f * row, notes, i % 4 < 2 ? paint.Clam : paint.OtherClam));
            var place = course.On(end).Straight.Moved(side * (4.6f + 2.6f * row), 2 + 4.6f * row);
            course.Put(clam, place with { Place = place.Place with { Y = Flood + 0.3f }, Yaw = -14 * side });
        }

        SoundRings.Spread(course.Root, spot.Place with { Y = Flood + Crest + 0.1f }, end + 0.1, 60, paint.Glare, rings: 3);
    }

    // Returns a group of shells. The largest stands in the middle.
    private SceneObject Choir(int number, double time, float size, bool onWater)
    {
        var (piece, notes) = (new SceneObject("Choir"), Answered(time - 4, time + 5));
        foreach (var (i, (x, z, share)) in new[] { (0f, 0.4f, 1f), (-1.5f, -0.5f, 0.6f), (1.45f, -0.3f, 0.7f) }.Index())
        {
            var clam = Clam.Build(size * share, notes, (number + i) % 2 == 0 ? paint.Clam : paint.OtherClam);
            piece.Part("Singer", new Vector3(x, 0, z) * size, new(0, -14 * x + 10 * Any(number, 130 + i) - 5, 0)).Take(onWater ? Afloat(clam) : clam);
        }

        return piece;
    }
}
