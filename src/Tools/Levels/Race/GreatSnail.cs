using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The great snail. She stands upright, her head is on the left, and her face looks at the player. The round things of the level are her shell. Lengths are
/// tenths of the shell's radius.
/// </summary>
/// <param name="song">The song with which she moves; null for a snail that stands still.</param>
internal sealed class GreatSnail(SnailPaints paints, SongMarks? song)
{
    private const float Tenths = 10;

    // Hulls. The neck leaves the shell, and the tail ends behind it. The sole connects both where nothing passes through the shell.
    private const string Neck = "-4.5,1.2 1.2,1.1 -5.6,1.4 1.6,1.35 -7.4,2.2 1.8,1.6 -8.9,4.1 1.7,1.55 -9.2,6.3 2.1,1.95";
    private const string Tail = "4.5,0.9 1.1,0.9 8,0.8 1.1,0.8 11.5,0.5 0.7,0.5 14.5,0.3 0.2,0.2";
    private const string Sole = "-5.6,1.3 1.5,1.25 -3,1.1 1.5,1.1 1,1 1.5,1 5,0.9 1.2,0.9";
    private const string Smile = "-1.25,0.4 0.35,0.17 -0.75,-0.15 0.3,0.22 0,-0.36 0.3,0.25 0.75,-0.15 0.3,0.22 1.25,0.4 0.35,0.17";

    private static readonly Vector3 Head = new(-9.2f, 6.2f, 0);

    // The duration of a beat in seconds.
    private float Beat => 60f / (song?.Tempo ?? 60);

    /// <summary>
    /// Builds the body of the snail. She grows out of the ground at the time `comes`, in seconds. One eye comes out after the other. Until `goes`, she nods on
    /// the beat and sings the notes of the brass.
    /// </summary>
    /// <param name="radius">The radius of her shell in world units.</param>
    /// <param name="isWhole">Whether a sole connects neck and tail.</param>
    /// <param name="peers">The time in seconds at which she bends over her shell; 0 for never.</param>
    /// <param name="eyes">The time in seconds at which her first eye comes out. With 0, this is half a second after `comes`, or the start if she is always there.</param>
    public SceneObject Build(float radius, double comes, double goes, Material? skin = null, bool isWhole = true, Gaze gaze = Gaze.Line, double peers = 0,
        double eyes = 0)
    {
        var snail = new SceneObject("Great snail");
        snail.Transform.LocalScale = new(radius / Tenths);
        skin ??= paints.Skin;
        var body = snail.Part("Grows", default).Flows(comes, 0.7f, isUpwards: true, Ease.OutBack);
        AddHull(body, Tail, skin);
        if (isWhole) AddHull(body, Sole, skin);
        var beats = (int)((goes - comes) / Beat / 2) * 2;
        var foot = body.Part("Foot", new(-5, 1.2f, 0));
        if (peers > 0)
            foot = foot.Part("Comes forward", default).Floats(peers, 1.4f, 1, new(0.7f, -3, -3))
                .Part("Bends", default).Ticks(peers, 1.4f, 1, new(0, 0, -38), Ease.InOutSine);
        var neck = foot.Part("Nods", default);
        Sway(neck, comes + 1, beats, 2);
        neck = neck.Part("Neck", new(5, -1.2f, 0));
        AddHull(neck, Neck, skin);
        AddFace(neck, comes, goes);
        if (eyes == 0 && comes > 0) eyes = comes + 0.5;
        PlayedNote[] blinks = [.. Blinks(comes + 2, goes)];
        for (var i = 0; i < 2; i++) AddEye(neck, i == 0 ? -1 : 1, eyes > 0 ? eyes + i * Beat : 0, blinks, beats, skin, gaze);
        return snail;
    }

    /// <summary>Builds a shell of three coils that stands on the ground. A car fits through its middle.</summary>
    public static SceneObject BuildShell(float radius, IReadOnlyList<Material> coils)
    {
        var shell = new SceneObject("Shell");
        shell.Transform.LocalScale = new(radius / Tenths);
        foreach (var (i, (right, left, thick, deep)) in new[] { (8.5f, 7.9f, 1.5f, 1.9f), (6.5f, 6, 1.25f, 2.2f), (4.9f, 4.5f, 0.95f, 2.4f) }.Index())
            AddHull(shell, Coil(right, left, thick, deep), coils[i]);
        return shell;
    }

    // Returns a half circle, whose radius changes from the right end to the left one.
    private static string Coil(float right, float left, float thick, float deep)
    {
        const int steps = 5;
        return string.Join(' ', Enumerable.Range(-1, steps + 3).Select(i =>
        {
            var share = i / (float)steps;
            var (sin, cos) = MathF.SinCos(MathF.PI * Math.Clamp(share, 0, 1));
            var radius = float.Lerp(right, left, Math.Clamp(share, 0, 1));
            // Both ends reach into the ground.
            var low = share is < 0 or > 1 ? -1.5f : 0;
            return string.Create(CultureInfo.InvariantCulture, $"{radius * cos:0.##},{radius * sin + low:0.##} {deep},{thick}");
        }));
    }

    // The length of a hull runs along its z axis, so the hull is turned to the side.
    private static void AddHull(SceneObject piece, string ellipses, Material paint) =>
        piece.Solid("Hull " + ellipses, default, Vector3.One, paint, new(0, 90, 0));

    private void AddFace(SceneObject neck, double comes, double goes)
    {
        var face = neck.Part("Face", Head + new Vector3(0, -0.1f, -1.85f));
        AddHull(face, Smile, paints.Dark);
        foreach (var side in new[] { -1, 1 }) face.Solid("Sphere 10", new(1.4f * side, 0.75f, 0.45f), new(0.8f, 0.5f, 0.5f), paints.Blush);
        // The mouth opens with each note that the snail sings.
        face.Part("Mouth", new(0, -0.2f, 0)).Answers(Notes(comes, goes), static mouth =>
        {
            mouth.stretch = new(1, 10, 1);
            mouth.attack = 0.06f;
            mouth.release = 0.7f;
        }).Solid("Sphere 12", new(0, -0.05f, 0), new(1.3f, 0.12f, 0.6f), paints.Dark);
    }

    private void AddEye(SceneObject neck, int side, double comes, PlayedNote[] blinks, int beats, Material skin, Gaze gaze)
    {
        var stalk = neck.Part("Stalk", Head + new Vector3(0.8f * side, 1.2f, 0)).Grows(comes, 0.4f)
            .Part("Swings", default);
        Sway(stalk, comes + 0.5, beats, 5 * side);
        AddHull(stalk, side < 0 ? "0,-0.4 0.55,0.55 -0.5,1 0.45,0.45 -0.9,2.6 0.45,0.45" : "0,-0.4 0.55,0.55 0.5,1 0.45,0.45 0.9,2.6 0.45,0.45", skin);
        var eye = stalk.Part("Eye", new(0.95f * side, 3.1f, -0.2f)).Answers(blinks, static lid =>
        {
            lid.stretch = new(1, 0.06f, 1);
            lid.attack = 0.06f;
            lid.release = 0.16f;
        });
        eye.Solid("Sphere 20", default, new(3.4f), paints.White);
        var sight = eye.Part("Sight", default);
        if (gaze == Gaze.Ahead) sight.Transform.LocalEulerAngles = new(0, 180, 0);
        else sight.Add<LookAtHero>(look => (look.hero, look.camera) = (true, gaze == Gaze.Player));
        sight.Solid("Sphere 16", new(0, 0, 0.95f), new(1.9f, 2.1f, 1.7f), paints.Dark);
        sight.Solid("Sphere 8", new(0.35f, 0.45f, 1.65f), new(0.55f), paints.Shine);
    }

    private void Sway(SceneObject part, double from, int beats, float angle)
    {
        if (song is not null) part.Sways(from, Beat, beats, new(0, 0, angle));
    }

    private IEnumerable<PlayedNote> Notes(double from, double to) => song?.Played("brass").Where(note => note.Time > from && note.Time < to) ?? [];

    private IEnumerable<PlayedNote> Blinks(double from, double to)
    {
        const int beats = 7;
        for (var time = from; time < to; time += beats * Beat) yield return new(time, 0, 1);
    }
}
