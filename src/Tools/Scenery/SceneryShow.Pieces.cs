using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// One method for each kit.
public sealed partial class SceneryShow
{
    private static readonly Color Warm = new(1, 0.82f, 0.45f);

    private readonly Material stone = Matte("Stone", 0.42f, 0.46f, 0.58f);
    private readonly Material pale = Matte("Pale", 0.86f, 0.88f, 0.93f);
    private readonly Material dark = Matte("Dark", 0.24f, 0.27f, 0.36f);
    private readonly Material blue = Matte("Blue", 0.56f, 0.83f, 1);
    private readonly Material rose = Matte("Rose", 1, 0.62f, 0.66f);
    private readonly Material gold = Matte("Gold", 1, 0.78f, 0.36f);
    private readonly Material leaf = Matte("Leaf", 0.45f, 0.72f, 0.62f);
    private readonly Material moss = Matte("Moss", 0.33f, 0.5f, 0.5f);
    private readonly Material light = new(Shaders.ParticleAdditive, "Light") { Color = new(0.5f, 0.36f, 0.16f) };

    private void ShowStones()
    {
        Row(6, 2.5f, 0.4, (t, i) => Stones.Pillar(t, 1 + i % 3 * 1.2f, stone, i % 3 == 0 ? blue : pale));
        Along(true, t => Stones.Tiles(t, 8, pale));
        Along(false, t => Stones.Tiles(t, 8, blue));
        course.Put(Stones.Gate(time + 0.9, 2.6f, stone, rose), course.On(time + Lead));
        time += 2;
        Along(true, t => Stones.Bridge(t, 7, pale));
        course.Put(Stones.Arch(time, 9, stone, blue), course.On(time + Lead));
        time += 2;
        Row(4, 3, 0.6, (t, _) => Stones.Tower(t, 4, stone, pale));
        Add(false, 4, t => Stones.Wheel(t - 3, beat, 20, 3, blue, stone));
    }

    private void ShowGarden()
    {
        Row(4, 3, 0.6, (t, i) => OnIsland(2.2f, Garden.Fir(t, beat / 2, 4 + i % 3, dark, leaf)));
        Row(4, 3, 0.7, (t, _) => OnIsland(2, Garden.Blossom(t, beat / 2, 4.5f, dark, rose)));
        Row(4, 1.6f, 0.4, (t, i) => Garden.Flower(t, 1.1f + i % 3 * 0.3f, i % 2 == 0 ? rose : pale, dark));
        Along(true, t => Garden.Reeds(t - 2, beat, 16, 24, leaf));
        course.Put(Garden.Birds(time - 1, 5, pale), course.On(time).Straight);
        time += 2;
    }

    private void ShowFlora()
    {
        var flora = new Flora(beat, leaf, rose, pale, gold, dark);
        Func<double, SceneObject>[] plants =
        [
            t => flora.Flower(t, 2, 1.6f, rose), t => flora.Daisy(t, 1.6f, pale), t => flora.Mushroom(t - 1, 12, 2.6f, 1.6f, rose, pale), t => flora.Fern(t, 3), t => flora.Sunflower(t - 1, 12, 3, 2, gold),
            t => flora.Lotus(t, 2.6f, pale), t => flora.Tree(t, 6, rose), t => flora.Bush(t - 1, 8, 3, leaf), t => flora.Mill(t - 2, 16, 3.4f), t => flora.Trampoline(t + 1, 2.6f, 1.4f),
        ];
        Row(plants.Length, 3.2f, 0.7, (t, i) => OnIsland(2.4f, plants[i](t)));
        Along(true, t => Flora.Rainbow([t, t + 0.2, t + 0.4], t + 3, 8), away: 12);
        Add(false, 8, t => flora.Giant(t - 0.6, t, t + 0.6, 12, 2));
    }

    private void ShowFauna()
    {
        var fauna = new Fauna(leaf, gold, pale, dark);
        Add(true, 3, t => OnIsland(2.6f, fauna.Frog([(t - 1, new(-1, 0, -1)), (t - 0.4, new(1, 0, 0)), (t + 0.2, new(-1, 0, 1)), (t + 0.8, new(1, 0, -1))], 1.5f)), 1);
        Add(false, 3, t => fauna.Fish(t, 1.4f, blue), 1);
        Add(true, 3, t => fauna.Bee(t - 1, 6, 1.6f, 2, 1.2f), 1);
        Add(false, 3, t => fauna.Butterfly(t - 1, 4, 1.6f, 2, 1.6f, rose), 1);
        Add(true, 2, _ => fauna.Firefly(1.4f, 1.5f), 1);
    }

    private void ShowLights()
    {
        Row(6, 1.5f, 0.4, (t, _) => Lights.Lantern(t, dark, stone, Warm));
        Row(4, 3, 0.5, (t, _) => Lights.Ripple(t, 2.5f, blue));
        Along(true, t => Lights.Meter(t - 2, beat, 16, 12, stone, blue));
        Along(false, t => Lights.Keys(Enumerable.Range(0, 24).Select(i => t - 1 + i * beat / 2), 14, pale, dark, Warm));
        Row(4, 2.5f, 0.5, (t, _) => Lights.Crystals(t, 1.8f, stone, blue));
    }

    private void ShowConcert()
    {
        Add(true, 4, t => Concert.Metronome(t, beat, 16, false, rose, gold, pale), 1);
        Row(4, 3, 0.4, (t, i) => Concert.Note(t, i % 2 == 0, gold));
        Add(true, 3, t => Concert.Candles([t, t + 0.3, t + 0.6], gold, pale, gold, light), 1);
        Add(false, 3, t => Concert.Sweep(t, beat * 2, 8, isRight: false, gold, light), 1);
        Along(false, t => Concert.Audience([.. course.Beats(t - 2, t + 4)], 14, rose, pale));
        var notes = new KeyboardNotes(course.Song);
        notes.Add("piano", 0.75, 1);
        var keyboard = new Keyboard(course.Song, notes, new(pale, dark, gold, blue, gold, rose, stone, blue));
        var bar = (int)(time / course.Song.BarLength) + 1;
        foreach (var piece in new[] { keyboard.Keys(bar), keyboard.Strings(bar), keyboard.Hammers(bar) }) course.Put(piece, new(time, new(0, -1, bar * keyboard.Octave), 0));
        time += 3;
    }

    private SceneObject OnIsland(float radius, SceneObject thing)
    {
        var island = Garden.Island(radius, moss, dark);
        thing.SetParent(island);
        return island;
    }
}
