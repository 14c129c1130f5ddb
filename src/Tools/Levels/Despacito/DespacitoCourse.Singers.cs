using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The singers: a pelican, which is the caller in the song, and shells, which are the crowd that answers.
internal sealed partial class DespacitoCourse
{
    // The height of the sea's edge in the backdrop.
    private const float SeaLine = -18;

    // Returns the notes of the pelican between two times.
    private PlayedNote[] Called(double from, double to) => Sung(from, to, "steel");

    // Returns the notes of the crowd between two times.
    private PlayedNote[] Answered(double from, double to) => Sung(from, to, "harmonica", "trombone");

    private PlayedNote[] Sung(double from, double to, params string[] voices) =>
        [.. voices.SelectMany(voice => course.Song.Played(voice)).Where(note => note.Time > from - 0.1 && note.Time < to + 0.1)
            .Select(static note => note with { Strength = 1 }).OrderBy(static note => note.Time)];

    // Adds the singers at the horizon, which change with each phrase.
    private void AddSingers(SceneObject ring)
    {
        Call(-1, course.Phrase(2) - 0.5, new(-6, 0, 0), 1.05f, 14);
        // In the middle of the phrase, the pelican leaps to the other side of the path and turns round.
        var (leaps, seconds) = (course.Bar(5), 0.5f);
        Call(course.Phrase(2) - 0.2, draws + 0.4, new(3, -1.5f, 0), 0.72f, 190, isWinged: true)
            .Ticks(leaps, seconds, 1, new(0, 166, 0), Ease.InOutSine).Floats(leaps, seconds / 2, 1, new(-4, 5, 0), Ease.OutQuad)
            .Floats(leaps + seconds / 2, seconds / 2, 1, new(-8, 0, 0), Ease.InQuad);
        RaiseTheOctopus(ring);
        PullTheCallerDown(ring);
        Plunge(ring);
        RaiseTheRows(ring);

        SceneObject Call(double from, double to, Vector3 place, float size, float yaw, bool isWinged = false)
        {
            var caller = ring.Part("Caller", place + new Vector3(0, SeaLine, Daybreak.Distance + 2)).Comes(from, new(0, -40, 0), 0.8f)
                .Part("Away", default).Leaves(to, new(0, -40, 0), 0.7f).Part("Turned", default, new(0, yaw, 0));
            caller.Transform.LocalScale = new(size);
            caller.Take(Pelican.Build(Called(from, to), beat, paint.FarPelican, isWinged: isWinged).Within(from, to));
            return caller;
        }
    }

    // The pelican flies away, one step higher in each bar. A chain of shells hangs on the pelican, and pulls it into the sea when the shells sing.
    private void PullTheCallerDown(SceneObject ring)
    {
        const float size = 0.66f, link = 3.6f, step = 3;
        var (from, pulls) = (course.Phrase(4) + 0.6, course.Bar(14.5));
        var flight = ring.Part("Flight", new(-4.5f, SeaLine + 2, Daybreak.Distance + 2)).Comes(from, new(-14, -30, 0), 1.6f);
        for (var i = 0; i < 3; i++) flight.Floats(course.Bar(11.5 + i), 2 * beat, 1, new Vector3(0, (i + 1) * step, 0));
        foreach (var (i, late) in new[] { 0, 0.5f, 1.25f }.Index())
            flight.Floats(pulls + late * beat, 0.3f, 1, new Vector3(0, (1.6f - 1.8f * i) * step, 0), Ease.OutBack);
        var caller = flight.Part("Away", default).Leaves(dives - 0.3, new(0, -40, 0), 0.7f).Part("Struggles", default).Sways(from, beat, -1, new(0, 0, 4));
        var bird = caller.Part("Turned", default, new(0, 12, 10));
        bird.Transform.LocalScale = new(size);
        bird.Take(Pelican.Build(Called(from, pulls), beat, paint.FarPelican, lifted: 12, isWinged: true).Within(from, dives));
        var notes = Answered(pulls, dives);
        for (var i = 0; i < 5; i++)
            caller.Part("Link", new(i % 2 == 0 ? -4.6f : -2.4f, -3.4f - link * i, -2), new(0, 0, i % 2 == 0 ? 8 : -8))
                .Take(Clam.Build(3, notes, i % 2 == 0 ? paint.FarClam : paint.FarOtherClam, rest: 30));
    }

    // An octopus rises at the horizon and carries the pelican, which has the crowd in its pouch.
    private void RaiseTheOctopus(SceneObject ring)
    {
        var (from, to) = (course.Phrase(7) - 1.3, course.Phrase(8) - 0.4);
        var notes = Answered(from, to);
        var octopus = ring.Part("Octopus", new(0, SeaLine - 1, Daybreak.Distance + 2)).Comes(from, new(0, -30, 0), 1.2f, Ease.OutCubic)
            .Part("Sinks", default).Leaves(to, new(0, -50, 0), 0.8f);
        octopus.Transform.LocalScale = new(0.62f);
        // The octopus grows at the beginning of bars 24 to 26.
        foreach (var (i, size) in new[] { 1.07f, 1.14f, 1.2f }.Index()) octopus.Swells(course.Bar(24 + i), 0.5f, 1, new(size), Ease.OutBack);
        octopus.Take(Octopus.Head(notes, beat, paint.FarOctopus).Within(from, to + 1));
        var rider = octopus.Part("Rider", new(-1, 19.6f, 0), new(0, 10, 0));
        rider.Transform.LocalScale = new(0.62f);
        rider.Take(Pelican.Build(Called(from, to), beat, paint.FarPelican, lifted: 30)
            .Carries(Clam.Build(2.1f, notes, paint.FarClam), Clam.Build(2.4f, notes, paint.FarClam), Clam.Build(2, notes, paint.FarClam)).Within(from, to + 1));
    }

    // The pelican sinks head first through the deep water, as slowly as the crowd sings there.
    private void Plunge(SceneObject ring)
    {
        var diver = ring.Part("Diver", new(-9, -6.5f, Daybreak.Distance + 2)).Comes(dives - 0.4, new(0, 44, 0), 2.4f, Ease.OutSine)
            .Part("Sinks", new(12, 3, 0)).Floats(dives + 6, 3, 1, new(-9, -4, 0))
            .Part("Away", default).Leaves(surfaces - 1.2, new(0, 60, 0), 0.9f).Part("Turned", default, new(0, 0, -68));
        diver.Transform.LocalScale = new(0.62f);
        diver.Take(Pelican.Build(Called(dives, surfaces), beat, paint.FarPelican).Within(dives, surfaces));
    }

    // The crowd rises from the sea at night in three rows, and sings the pelican's tune.
    private void RaiseTheRows(SceneObject ring)
    {
        const float size = 4.3f;
        var (from, to) = (surfaces + 0.2, course.Phrase(7) - 1.7);
        var notes = Answered(from, to);
        for (var row = 0; row < 3; row++)
        {
            var stand = ring.Part("Row", new(-3, SeaLine + 1.4f * size * row, Daybreak.Distance + 2 + 2 * row))
                .Comes(from + row * course.Song.BarLength, new(0, -40, 0), 1).Part("Away", default).Leaves(to, new(0, -50, 0), 0.8f);
            for (var i = 0; i < 3 - row; i++)
                stand.Part("Singer", new((i - (2 - row) / 2f) * 2.1f * size, 0, 0)).Take(Clam.Build(size, notes, paint.FarClam, rest: 32));
        }
    }

    // The ebb uncovers the pelican, which lies on its side with an open beak. The path runs through the beak. When the crowd interrupts the pelican, two
    // shells pull the beak shut.
    private void CatchTheCaller()
    {
        var (men, women, until) = (course.Bar(7.5), course.Bar(8.25), course.Bar(10.5));
        var throat = course.On(course.Bar(8.75)).Place.Z;
        var from = throat - StrandedPelican.Beak;
        var ways = Enumerable.Range(0, 20).Select(i => course.Way.At((from + i * StrandedPelican.Beak / 20) / CourseWay.Ahead(1)).X).ToArray();
        var place = new Vector3((ways.Min() + ways.Max()) / 2, -Flats, throat);
        for (var ahead = -StrandedPelican.Beak - 4; ahead < 46; ahead += 4)
            for (var aside = -14; aside <= 14; aside += 4) course.TryTake(place + new Vector3(aside, 0, ahead), 2.8f, 0);
        var piece = course.Root.Part("Stranded", place);
        piece.Part("Sinks", default).Leaves(until, new(0, -9, 0), beat).Part("Rises", default).Comes(draws + 1.35, new(0, -9, 0), 0.5f, Ease.OutCubic)
            .Take(StrandedPelican.Build(Called(course.Phrase(3), until), (men, Answered(men, until)), (women, Answered(women, until)), paint));
    }

    // The path ends in an open shell, in which the line lies like a pearl. The pelican sits on the rim of the shell.
    private void WaitAtTheGoal()
    {
        const float size = 6.3f, middle = 3.6f;
        var (end, from) = (course.Song.End, course.Phrase(8));
        (course.HasGoldenGate, course.ShownStage) = (false, 0);
        var spot = course.On(end).Straight.Moved(0, middle);
        var notes = Answered(from, end + 1);
        var piece = new SceneObject("Goal");
        piece.Add<Landmark>();
        var foam = piece.Part("Foam", new(0, Crest, 1)).Grows(from, 0.8f).Part("Swell", default).Swells(from, 2 * beat, 8, new(1.06f, 1, 1.06f));
        foam.Solid("Cylinder 24", default, new(21, 0.02f, 18), paint.Spray);
        foam.Solid("Cylinder 24", new(0, 0.03f, 0), new(17.6f, 0.02f, 14.6f), paint.Crest);
        var rise = piece.Part("Rise", default).Comes(from, new(0, -32, 0), 1.2f * beat);
        // The lining of the shell is just below the surface of the path.
        rise.Part("Shell", new(0, -Flood - 0.1f - 0.42f * size, 0)).Take(Clam.Build(size, notes, paint.Clam, rest: 66, isStill: true));
        var caller = rise.Part("Caller", new(1, 1.66f * size, 1.2f * size), new(0, 165, 0));
        caller.Transform.LocalScale = new(0.27f);
        caller.Take(Pelican.Build(Called(from, end + 1), beat, paint.Pelican, lifted: 24, isWinged: true));
        course.Put(piece, spot with { Place = spot.Place with { Y = Flood } });
        SoundRings.Spread(course.Root, spot.Place with { Y = Flood + Crest + 0.1f }, end + 0.1, 60, paint.Glare, rings: 3);
    }

    // The sea below the line is a record that turns. The pelican stands on its label.
    private void PlayTheRecord()
    {
        const double step = 0.5;
        const float radius = 38, ahead = 10;
        var (from, to) = (surfaces, course.Phrase(7) - 1.5);
        var start = Middle(from);
        var way = course.Root.Part("Record", start).Part("Comes", default).Comes(from, new(0, -6, 0), 1, Ease.OutSine)
            .Part("Sinks", default).Leaves(to, new(0, -18, 0), 0.8f).Part("Way", default);
        for (var time = from; time < to + 1.2; time += step) way.Floats(time, (float)step, 1, Middle(time + step) - start, Ease.Linear);
        var disc = Record.Build(radius, from, to + 1, beat, paint);
        way.Take(disc);
        var dancer = disc.Child("Turns")!.Part("Dancer", new(0, 0.2f, 0));
        dancer.Transform.LocalScale = new(0.34f);
        dancer.Take(Pelican.Build(Called(from, to), beat, paint.Pelican, isWinged: true).Within(from, to + 1));

        // Returns the middle of the record, which stays on the left of the path.
        Vector3 Middle(double time) => new(
            Enumerable.Range(0, 7).Average(i => course.Beats(time + 0.5 + 0.25 * i, time + 2.5 + 0.25 * i, 0.25).Min(near => course.Way.At(near).X)) - 4,
            Flood + Crest + 0.04f, course.On(time).Place.Z + ahead);
    }
}
