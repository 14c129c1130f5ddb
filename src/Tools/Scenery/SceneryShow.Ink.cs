/*
 * Adds the ink drawings through Stand; their builders take the cue time `t`, except for the brush,
 * which gets the beat instead.
 */
namespace Segno.Tools;

public sealed partial class SceneryShow
{
    private void ShowInk()
    {
        Stand(4, t => Ink.Bamboo(1, t, 6, dark, stone), t => Ink.Pine(2, t, 6, dark, stone), t => Ink.Stone(3, t, 2.4f, dark, stone),
            t => Ink.Torii(t, 6, 6, dark), t => Ink.Grass(4, t, 1.6f, dark), t => Ink.Reeds(t + 1, 7, 2.4f, dark), _ => Ink.Brush(beat, 5, stone, pale, dark),
            t => Ink.Blot(1, t, 2.4f, dark.Color), t => Ink.Circle(t, 2.4f, dark));
    }
}
