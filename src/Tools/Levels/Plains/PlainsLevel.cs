using System.Numerics;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A small level: four bars of music that repeat, a path, and trees beside the path. Copy this file to begin a level of your own;
/// src/Tools/README.md explains how. The game does not show this level, because content/levels/order.txt does not name it.
/// </summary>
internal sealed class PlainsLevel : LevelSheet
{
    public PlainsLevel() : base(LevelInAppName.Plains)
    {
        (Song, Course, Model) = (WriteSong, BuildCourse, BuildModel);
        MenuColors = "1B4B5A 1F5658 F2D3A0 16332E F2784B"; // From the top of the sky to the ground, and the accent.
        (Difficulty, Price) = (1, 200);
    }

    private static Song WriteSong()
    {
        var song = new Song("Plains", 112, "c d e f g a b");
        var tune = song.Add(new Voice(song, "piano", FontInstrument.Piano));
        var chords = song.Add(new Voice(song, "guitar", FontInstrument.NylonGuitar) { Level = -9, Pan = 0.2 });

        song.Harmony.Write(song.Bar(1), "C | Am | F | G");
        tune.Play(1, "e5/4 g e c | a4/4 c5 e/2 | f5/4 a f c | d5/4 g b4/2", 0.8);
        chords.Broken(1, 4, "02132132", 0.6, "c3");
        for (var bar = 5; bar < 33; bar += 4) song.Again(1, 4, at: bar);

        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Theme, crown: true);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(17, PhraseKind.Bridge);
        song.Phrase(21, PhraseKind.Climax, crown: true);
        song.Phrase(25, PhraseKind.Climax);
        song.Phrase(29, PhraseKind.Ending);
        Groove.Pop.Play(song);

        // Four beats a bar: x is a tap, o a diamond on the path, and g a diamond beside the path.
        song.Tap(1, ".... | x.x. | x.x. | x.x.");
        foreach (var bar in new[] { 5, 13, 17, 25 }) song.Tap(bar, "xox. | x.x. | xgx. | x.x.");
        foreach (var bar in new[] { 9, 21 }) song.Tap(bar, "...x | x.x. | xgx. | x.x.");
        song.Tap(29, "x.x. | x.x. | x.x.");
        song.Finish(32);
        return song;
    }

    private static void BuildCourse(CourseBuilder course)
    {
        var paints = new Paints();
        var flora = new Flora(course.Beat, paints.Rise, paints.Accent, paints.Pale, paints.Pale, paints.Dark);
        // Each look has the colours of the air, the path, the ground and the accent.
        string[] looks = ["F2D3A0 D8624A 1E4A52 F2784B", "BFE3E0 D8624A 1A4A3A F2784B", "F7B48A C8506A 2A2E54 FFD36A"];
        course.Wear([.. Enumerable.Range(0, 8).Select(phrase => paints.Look(looks[phrase / 3]))]);
        course.Floor(0, width: 3);
        course.Land(paints.Ground, paints.Deep);
        foreach (var time in course.Beats(0, course.Song.End, every: 2))
            course.PutFree(flora.Tree(time - 1, 5, paints.Pale), time, isLeft: true, radius: 2, height: 5);
    }

    private static void BuildModel(MenuModel model)
    {
        model.Add("Cylinder 48", "#2A5A50", new(0, -0.3f, 0), new(6, 0.6f, 6));
        model.Add("Cone 8", "#F2784B", new(-1.4f, 0.9f, 0.8f), new(1.6f, 1.8f, 1.6f));
        model.AddWay("#F4F0E0", new Vector3(-2, 0, -1.6f), new(0.6f, 0, -1.6f), new(0.6f, 0, 1.8f));
    }
}
