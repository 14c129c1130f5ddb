using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The swordsman's story, at the end of the paper. In each phrase, the swordsman cuts something in time with the song.
internal sealed partial class SamuraiCourse
{
    // Elevation in degrees of the ground on which the swordsman stands.
    private const float Foot = -11.9f;

    // Angle in degrees of the last sword cut.
    private const float Slant = 62;

    // Outline of a maple leaf with five lobes and a bent stem. The longest lobe is 10 units long.
    private static readonly string MapleLeaf = Ink.Shape(new[] { (-112, 6.4f), (-56, 9), (0, 10f), (56, 8.8f), (112, 6.8f) }
        .SelectMany(static lobe => new[] { At(lobe.Item1 - 28, 4.1f), At(lobe.Item1 - 15, 0.66f * lobe.Item2), At(lobe.Item1, lobe.Item2), At(lobe.Item1 + 15, 0.66f * lobe.Item2) })
        .Concat([At(140, 3.6f), At(172, 2.6f), At(168, 5), At(157, 7.6f), At(160, 7.9f), At(174, 5.2f), At(186, 2.6f), At(220, 3.6f)]));

    // Time in seconds of the note that the blade plays alone.
    private double LastNote => course.Bar(26.75);

    private void TellTheStory(SceneObject sky)
    {
        CutTheWave(sky);
        CutTheBamboo(sky);
        RideToTheDuel(sky);
        Duel(sky);
        LookUp(sky);
        PassTheEnemy(sky);
        CutTheWhiteWave(sky);
        CutTheMoon(sky);
        CutThePaper(sky);
    }

    // Times in seconds of the three blows that end a line of the song.
    private double[] ThreeBlows(int bar) => [course.Bar(bar + 0.625), course.Bar(bar + 0.75), course.Bar(bar + 0.875)];

    private void CutTheWave(SceneObject sky)
    {
        var ends = course.Phrase(2);
        var blow = ThreeBlows(3)[0];
        Stand(sky, 11, 1.9f, 0, ends, 8, isLeft: true).Take(Samurai(blow));
        SlideAway(sky, ends, -1).Part("Tide", Daybreak.At(-7, -11.5f) - new Vector3(0, 0, 3))
            .Part("Wave", default).Rises(0.2, new(0, -10, 0), 4.5f, Ease.InOutSine)
            .Take(GreatWave.Build(3, blow, (paints.Sea, paints.Water, paints.Shallow, paints.Steel, paints.Hilt)));
        AddSideWave(sky, 1.2, ends, 4.2f, blow, (paints.Sea, paints.Water, paints.Shallow, paints.Steel, paints.Hilt));
    }

    // Each bar of the tune begins with the fall of a thick stalk of bamboo. The fourth stalk falls when the sword is back in its sheath. The last blow cuts a
    // falling leaf.
    private void CutTheBamboo(SceneObject sky)
    {
        var (from, to) = (course.Phrase(2) + Opening, course.Phrase(3));
        double[] blows = [.. new[] { 5d, 6, 7, 8, 9 }.Select(course.Bar)];
        var (leaps, kneels, rises) = (course.Bar(6.5), course.Bar(7.5), course.Bar(8.5));
        Hold(sky, new(-2, 0), 2.4f, from, leaps, new(0, -28, 0)).Take(Samurai(blows[0], blows[1]));
        Hold(sky, new(-3, 7), 1.6f, leaps, kneels, new(-5, -7, 0)).Part("Flies", default).Floats(leaps, (float)(kneels - leaps), 1, new(6, 0, 0)).Take(hero.Leap());
        Hold(sky, new(-2, 0), 2.2f, kneels, rises, new(-2, 6, 0)).Take(hero.Kneel(blows[3], 1.2f * beat));
        Hold(SlideAway(sky, to, -1), new(-2, 0), 2.4f, rises, to + 2, new(0, -4, 0)).Take(Samurai(blows[4]));
        // Wide windows show further stalks on both sides.
        foreach (var (i, x) in new[] { 11.4f, 16.2f, 20.8f, 26, -33, 42, -41, 51 }.Index())
            CutStalk(Stand(sky, x, 1, from + 0.15 * (i % 4), to, 4 + 0.5f * (i % 4)), i % 2 == 0, blows[i % 4]);

        var leafCut = blows[^1];
        sky.Part("Leaf", Daybreak.At(7, -2) - new Vector3(0, 0, 9)).Leaves(leafCut + 1.2, new(0, -40, 0), 0.6f)
            .Part("Falls", default).Comes(course.Bar(7.5), new(7, 26, 0), (float)(leafCut - course.Bar(7.5)), Ease.OutSine)
            .Part("Turns", default, new(0, 0, -24)).Sways(course.Bar(7.5), 2 * beat, 3, new(0, 0, 16))
            .AddHalves(MapleLeaf, 0.8f, leafCut, 30, 3, paints.Sun);
    }

    // Adds a stalk of bamboo with leaves. Its upper part slides off at the time `blow` and falls.
    private void CutStalk(SceneObject stalk, bool isThick, double blow)
    {
        const float joint = 5, slant = -36;
        var (broad, high, turn) = isThick ? (1.9f, 8f, -28) : (1.9f - 0.15f, 8 + 2.6f, 20);
        var top = stalk.Part("Falls", default).Leaves(blow + 0.5, new(8, -46, 0), 0.8f)
            .Part("Slides", default).Floats(blow, 0.5f, 1, new(2.4f, -1.8f, 0), Ease.InQuad)
            .Part("Leans", new(0, high, 0)).Ticks(blow + 0.1, 1.1f, 1, new(0, 0, turn), Ease.InQuad);
        for (var low = 0f; low < 44; low += joint)
        {
            var outline = Outlines.Box(-broad / 2, broad / 2, low, low + joint - 0.22f);
            foreach (var (part, place, side) in new[] { (stalk, 0f, -1), (top, -high, 1) })
                if (Blade.Cut(outline, new(0, high), slant, side) is not "" and var piece)
                    part.Board(piece, new(0, place, 0), 1, 1, 0.01f, paints.Figure);
        }

        foreach (var (row, (y, side)) in new[] { (5f, 1), (9, -1), (13, 1) }.Index())
            for (var leaf = 0; leaf < 3; leaf++)
                top.Board(Ink.Stroke(new(0, 0, 0.1f), new(2.2f * side, 0.5f - 0.9f * leaf, 0.95f), new((5 - 0.7f * leaf) * side, -0.4f - 1.7f * leaf, 0.02f)),
                    new(0, y, -0.1f - 0.02f * row), 1, 1, 0.01f, paints.Figure);
    }

    // The swordsman rides in the day, and his enemy in the night on the other side of the cut.
    private void RideToTheDuel(SceneObject sky)
    {
        var (from, to) = (course.Phrase(4), course.Phrase(5) - beat);
        foreach (var isEnemy in new[] { false, true })
        {
            var (ink, side) = (isEnemy ? paints.Cord : paints.Figure, isEnemy ? 1 : -1);
            var rider = Stand(sky, 13 * side, 1.3f, from - 0.9, to, 8, isLeft: isEnemy).Part("Leaps", new(0, 1, 0)).Floats(from - 0.9, beat / 2, 26, new(0, 1, 0));
            rider.Part("Saddle", new(-0.6f, 4.3f, 0.3f)).Take(isEnemy ? Enemy(ThreeBlows(14)) : Samurai(from, ThreeBlows(14)[0]));
            rider.Take(Horse.Build(from - 0.9, beat / 2, 26, ink, paints.Steel, isEnemy ? paints.Masonry : paints.Cord));
        }
    }

    // The swordsman and his enemy strike in turns. Then each of them leaps while the other kneels.
    private void Duel(SceneObject sky)
    {
        var (from, nearer, leaps, turns, to) = (course.Phrase(5), course.Bar(16), course.Bar(17), course.Bar(18), course.Bar(19));
        foreach (var isEnemy in new[] { false, true })
        {
            var (side, stances) = (isEnemy ? 1 : -1, isEnemy ? enemy : hero);
            var half = SlideAway(sky, to, side);
            Hold(half, new(11.5f * side, 0), 2.05f, from + 0.3, leaps, new(0, -24, 0), isEnemy).Part("Step", default).Swells(nearer, 0.4f, 1, new(1.09f), Ease.OutCubic)
                .Take(isEnemy ? Enemy(course.Bar(16.375)) : Samurai(course.Bar(15.375)));
            var (first, second) = isEnemy ? (turns, leaps) : (leaps, turns);
            Hold(half, new(10.5f * side, 5), 1.5f, first, first == turns ? to + 2 : turns, new(14 * side, -9, 0), isEnemy).Take(stances.Leap());
            Hold(half, new(9.5f * side, 0), 1.8f, second, second == turns ? to + 2 : turns, new(0, 3, 0), isEnemy).Take(stances.Kneel(second, beat));
        }
    }

    // The duel becomes faster. First the swordsman and then his enemy look up from below their hats, very near.
    private void LookUp(SceneObject sky)
    {
        var (from, turns, to) = (course.Bar(19), course.Bar(21), course.Phrase(6));
        ComeNear(Stand(sky, 0, 2, from + Opening, turns, 8), 1.06f, [course.Bar(20.5)]).Take(new Stances(paints.Hilt, paints.Steel, paints.Cord, paints.Steel).Near(course.Bar(20)));
        ComeNear(Stand(sky, 0, 2, turns + Opening, to, 8, isLeft: true), 1.06f, [course.Bar(23)])
            .Take(new Stances(paints.Hilt, paints.Cord, paints.Hilt, paints.Steel).Near(course.Bar(22)));
        RaiseSpears(sky, from + Opening, turns, paints.Cord);
        RaiseSpears(sky, turns + Opening, to, paints.Hilt);
    }

    // Wide windows show the spears of two armies on both sides. The spears rise one after the other.
    private void RaiseSpears(SceneObject sky, double from, double to, Material ink)
    {
        const int count = 7;
        foreach (var side in new[] { -1, 1 })
        {
            var army = SlideAway(sky, to, side);
            for (var i = 0; i < count; i++)
            {
                var (x, high) = (side * (31 + 5 * i), 17 + 7 * Any(i, 71 + side));
                var spear = army.Part("Spear", Daybreak.At(x, Foot) - new Vector3(0, 0, 5 + 0.1f * i), new(0, 0, side * (6 - 9 * Any(i, 74))))
                    .Comes(from + i * beat / 2, new(0, -32, 0), 0.3f, Ease.OutBack);
                spear.Board(Ink.Stroke(new(0, -4, 0.7f), new(0, high, 0.6f)), default, 1, 1, 0.01f, ink);
                spear.Board(Ink.Shape(new(-0.3f, high, 0), new(-1.1f, high + 1.4f, 0), new(0, high + 6, 0), new(1.1f, high + 1.4f, 0), new(0.3f, high, 0)), default, 1, 1, 0.01f, ink);
                if (i % 3 != 1) continue;
                var flag = Ink.Shape(new(0.3f, high - 0.4f, 0), new(4.4f, high - 1, 0), new(4, high - 5, 0), new(4.6f, high - 11, 0), new(0.3f, high - 10.4f, 0));
                spear.Board(flag, new(0, 0, -0.05f), 1, 1, 0.01f, ink);
            }
        }
    }

    // The swordsman leaps, kneels, and sheathes his sword. Behind his back, the enemy falls when the blade plays the last note.
    private void PassTheEnemy(SceneObject sky)
    {
        var (from, to, lands) = (course.Phrase(6) + Opening, course.Phrase(7), course.Bar(25.5));
        var leap = sky.Part("Leap", Daybreak.At(-4, Foot) + new Vector3(0, 3, -9)).Leaves(lands - 0.1, new(3, -6, 0), 0.1f)
            .Part("Flies", default).Floats(from, (float)(lands - from), 1, new(8, 2, 0), Ease.InOutSine)
            .Part("Comes", default).Comes(from, new(-40, -6, 0), 0.4f, Ease.OutCubic).Part("Size", default);
        leap.Transform.LocalScale = new(2);
        leap.Take(hero.Leap());
        Stand(sky, -11, 1.5f, lands, to, 7, isLeft: true).Part("Falls", default).Ticks(LastNote + 0.1, 0.5f, 1, new(0, 0, -86), Ease.InQuad).Take(Enemy());
        Stand(sky, 9, 2.1f, lands - 0.1, to, 9).Take(hero.Kneel(LastNote, 2 * beat));
    }

    // The wave returns with the tune, white on red paper. The swordsman leaps over the wave, and then cuts it.
    private void CutTheWhiteWave(SceneObject sky)
    {
        var (from, leaps, lands, to, blow) = (course.Phrase(7) + Opening, course.Bar(28.75), course.Bar(30), course.Bar(31), ThreeBlows(30)[0]);
        Hold(sky, new(11, 0), 2, from, leaps, new(0, -24, 0), isLeft: true).Take(Samurai(course.Bar(28.5)));
        Hold(sky, new(9, 8), 1.7f, leaps, lands, new(2, -8, 0), isLeft: true).Part("Flies", default).Floats(leaps, (float)(lands - leaps), 1, new(4, 1, 0)).Take(hero.Leap());
        Hold(SlideAway(sky, to, 1), new(11, 0), 2, lands, to + 2, new(0, 8, 0), isLeft: true).Take(Samurai(blow));
        SlideAway(sky, to, -1).Part("Tide", Daybreak.At(-9, -12.4f) - new Vector3(0, 0, 3))
            .Part("Wave", default).Comes(from, new(-30, -24, 0), 1.4f, Ease.OutCubic).Part("Swells", default).Floats(from, 2 * beat, 10, new(2, 1, 0))
            .Take(GreatWave.Build(3.1f, blow, (paints.Steel, paints.Hilt, paints.Cord, paints.Steel, paints.Hilt)));
        AddSideWave(sky, from + beat, to, 4.26f, blow, (paints.Steel, paints.Hilt, paints.Cord, paints.Steel, paints.Hilt));
    }

    // Wide windows show a second wave on the right, which breaks towards the swordsman.
    private static void AddSideWave(SceneObject sky, double from, double to, float near, double blow, (Material, Material, Material, Material, Material) colors)
    {
        var wave = SlideAway(sky, to, 1).Part("Side wave", Daybreak.At(52, -12.4f) - new Vector3(0, 0, near)).Comes(from, new(24, -24, 0), 2, Ease.OutCubic)
            .Part("Mirrored", default);
        wave.Transform.LocalScale = new(-1, 1, 1);
        wave.Take(GreatWave.Build(2.4f, blow, colors));
    }

    // The swordsman watches the white moon. The white moon is cut along with the paper, and the last blow cuts the red moon behind it.
    private void CutTheMoon(SceneObject sky)
    {
        const float size = 13;
        var (from, turns, end, place) = (course.Bar(31) + Opening, course.Phrase(8), course.Song.End, Daybreak.At(8, -2));
        Stand(sky, 0.5f, 2.4f, from, turns, 8).Take(hero.Back());
        ComeNear(Stand(sky, -1, 2.3f, turns + Opening, end + 100, 8), 1.05f, ThreeBlows(33)).Take(Samurai(end));
        var (disc, cut) = (Outlines.Oval(0, 0, 2, 2), (Daybreak.At(0, Foot + 1) - place) / size);
        foreach (var side in new[] { -1, 1 })
            SlideAway(sky, turns, side).Part("White moon", place - new Vector3(0, 0, 3)).Comes(from, new(0, -30, 0), 1.6f, Ease.OutCubic)
                .Board(Blade.Cut(disc, new(cut.X, cut.Y), Slant, -side), default, size, size, 0.01f, paints.Steel);
        sky.Part("Moon", place - new Vector3(0, 0, 2)).Comes(turns - 0.02, default, 0.01f).AddHalves(disc, size, end, Slant, 2.2f, paints.Sun);
    }

    // Adds a part of the given size that stands at the end of the paper from `from` to `to`, and looks to the left if `isLeft` is true.
    private static SceneObject Stand(SceneObject sky, float x, float size, double from, double to, float near, bool isLeft = false)
    {
        var place = SlideAway(sky, to, x < 5 ? -1 : 1).Part("Place", Daybreak.At(x, Foot) - new Vector3(0, 0, near))
            .Flows(from, 0.4f, isUpwards: true, Ease.OutCubic).Part("Size", default);
        place.Transform.LocalScale = new(isLeft ? -size : size, size, size);
        return place;
    }

    private SceneObject Samurai(params double[] blows) => Swordsman.Build(blows, 1.5f * beat, paints.Figure, paints.Steel, paints.Sun, paints.Blade);

    private SceneObject Enemy(params double[] blows) => Swordsman.Build(blows, 1.5f * beat, paints.Cord, paints.Steel, paints.Masonry, paints.Masonry);

    // Returns a part that grows by the factor `share` at each of the times `steps`.
    private static SceneObject ComeNear(SceneObject part, float share, double[] steps)
    {
        foreach (var step in steps) part = part.Part("Step", default).Swells(step, 0.4f, 1, new(share), Ease.OutCubic);
        return part;
    }

    private static Vector2 At(float angle, float far) => far * new Vector2(MathF.Sin(angle * Maths.Radians), MathF.Cos(angle * Maths.Radians));
}
