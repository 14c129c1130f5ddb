using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Builds the inside of a concert grand, bar by bar. For each bar, an octave of keys lies on the right and its strings on the left. The origin of each
/// piece is at the beginning of its bar, at the height of the path. A piece can also be a part of the octave: `from` and `to` count white keys, 0 to 7.
/// </summary>
public sealed class Keyboard(SongMarks song, KeyboardNotes notes, KeyboardPaints paint)
{
    // The back of the keys is `KeysFrom` units to the right of the origin, and their front `KeysTo` units. `KeyHeight` is the top of the white keys.
    public const float KeysFrom = 3.5f;
    public const float KeysTo = 20.5f;
    public const float KeyHeight = -2.2f;

    /// <summary>The number of white keys of an octave.</summary>
    public const int WhiteKeys = 7;

    // The shape of a string: a narrow band with waves. A note makes the string up to five times as wide, so that the waves become visible.
    private static readonly string Waves = "Sheet " + DrawWaves();

    /// <summary>Length of an octave of keys in world units, the same as that of a bar.</summary>
    public float Octave { get; } = CourseWay.Ahead(song.BarLength);

    /// <summary>Width of a white key in world units, including the gap beside it.</summary>
    public float Key => Octave / WhiteKeys;

    private Material Light(int bar, int tone) => notes.IsTune(bar, tone) ? paint.Struck : paint.Echo;

    public SceneObject Keys(int bar, int from = 0, int to = WhiteKeys)
    {
        var piece = new SceneObject("Keys");
        var length = KeysTo - KeysFrom;
        foreach (var tone in TonesBetween(from, to))
        {
            var z = KeyboardNotes.Keys[tone] * Key;
            var key = KeyboardNotes.IsBlack(tone)
                ? piece.Solid("Cube", new(KeysFrom + length * 0.31f, KeyHeight, z), new(length * 0.62f, 1.4f, Key * 0.56f), paint.Black)
                : piece.Solid("Cube", new(KeysFrom + length / 2, KeyHeight - 0.5f, z), new(length, 1, Key - 0.28f), paint.White);
            key.Answers(notes.On(bar, tone), key =>
            {
                key.move = new(0, -0.5f, 0);
                key.glow = Light(bar, tone);
                key.release = 1.5f;
            });
        }

        var (middle, room) = ((from + to) * Key / 2, (to - from) * Key);
        piece.Solid("Cube", new(KeysTo + 2, KeyHeight - 0.4f, middle), new(3.6f, 1.2f, room), paint.Wood);
        piece.Solid("Cube", new(KeysTo + 0.7f, KeyHeight + 0.22f, middle), new(0.16f, 0.1f, room), paint.Brass);
        piece.Solid("Cube", new(KeysFrom - 0.45f, KeyHeight + 0.1f, middle), new(0.7f, 0.8f, room), paint.Felt);
        piece.Solid("Cube", new(KeysFrom - 1.3f, KeyHeight, middle), new(0.9f, 1.2f, room), paint.Wood);
        return piece;
    }

    /// <summary>Builds the soundboard of a bar and a string above it for each white key. A string becomes wider and lights up when its key plays a note.</summary>
    public SceneObject Strings(int bar, int from = 0, int to = WhiteKeys)
    {
        const float left = -46, cordFrom = -36, cordTo = -0.5f, height = -4.4f;
        var piece = new SceneObject("Strings");
        piece.Solid("Cube", new((left + KeysFrom) / 2, height - 2.5f, (from + to) * Key / 2), new(KeysFrom - left, 1, (to - from) * Key), paint.Wood);
        foreach (var tone in TonesBetween(from, to).Where(static tone => !KeyboardNotes.IsBlack(tone)))
        {
            var place = new Vector3((cordFrom + cordTo) / 2, height, KeyboardNotes.Keys[tone] * Key);
            var cord = piece.Solid(Waves, place, new(cordTo - cordFrom, 0.16f, 0.26f), paint.String);
            cord.Answers(notes.On(bar, tone), cord =>
            {
                cord.stretch = new(1, 1, 5);
                cord.glow = Light(bar, tone);
                cord.release = 0.9f;
            });
        }

        return piece;
    }

    // Returns the tones whose keys lie completely between two white keys.
    private static IEnumerable<int> TonesBetween(int from, int to) =>
        Enumerable.Range(0, KeyboardNotes.Keys.Length).Where(tone => KeyboardNotes.Keys[tone] > from && KeyboardNotes.Keys[tone] < to);

    private static string DrawWaves()
    {
        const int waves = 2, steps = 4 * waves;
        const float height = 0.5f, thickness = 0.6f;
        var way = Enumerable.Range(0, steps + 1).Select(static i => new Vector2((float)i / steps - 0.5f, height * MathF.Sin(MathF.PI * (i + 0.5f) / 2))).ToArray();
        var half = new Vector2(0, thickness / 2);
        return Ink.Shape(way.Select(place => place - half).Concat(way.Reverse().Select(place => place + half)));
    }

    /// <summary>Builds the hammers that fall onto the strings of a bar, and the dampers that rise from the strings.</summary>
    public SceneObject Hammers(int bar, int from = 0, int to = WhiteKeys)
    {
        const float height = -4;
        var piece = new SceneObject("Hammers");
        piece.Solid("Cube", new(2.4f, height, (from + to) * Key / 2), new(0.9f, 0.9f, (to - from) * Key), paint.Brass);
        foreach (var tone in TonesBetween(from, to).Where(static tone => !KeyboardNotes.IsBlack(tone)))
        {
            var played = notes.Around(bar, tone);
            var z = KeyboardNotes.Keys[tone] * Key;
            var hammer = piece.Part("Hammer", new(2, height + 0.3f, z), new(0, 0, -28));
            hammer.Answers(played, hammer =>
            {
                hammer.turn = new(0, 0, 30);
                hammer.attack = 0.09f;
                hammer.release = 0.45f;
            });
            hammer.Solid("Cube", new(-1.5f, 0, 0), new(3, 0.22f, 0.3f), paint.Brass);
            hammer.Solid("Cube", new(-2.8f, 0, 0), new(0.9f, 1.3f, Key * 0.62f), paint.White);
            hammer.Solid("Cube", new(-2.8f, 0.75f, 0), new(0.9f, 0.35f, Key * 0.62f), paint.Felt);
            var damper = piece.Solid("Cube", new(-3.4f, height + 0.3f, z), new(1.4f, 0.9f, Key * 0.66f), paint.Black);
            damper.Answers(played, damper => (damper.move, damper.release) = (new(0, 1.2f, 0), 0.9f));
        }

        return piece;
    }
}

/// <summary>
/// The materials of a keyboard. Keys that play a note of the tune light up in the colour of `Struck`, the others in that of `Echo`. So do their strings.
/// </summary>
public sealed record KeyboardPaints(Material White, Material Black, Material Struck,
    Material Echo, Material Brass, Material Felt, Material Wood, Material String);
