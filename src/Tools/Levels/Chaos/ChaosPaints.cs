using Segno.Game;

namespace Segno.Tools;

/// <summary>Orange against teal, which change places in the middle.</summary>
internal sealed class ChaosPaints : Paints
{
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Look("1A6A70 FF9038 0C4248 FFB060"),
        Look("1A6A70 FF9038 0C4248 FFB060"),
        Look("12545C FF8A30 0A3A42 FFB060"),
        Look("0A343C FF8A30 062A30 FFB060"),
        Look("D87A34 2CB8B8 7A3408 7AF0E8"),
        Look("E08A40 2CB8B8 8A3C0A 7AF0E8"),
        Look("1A6A70 FF9038 0C4248 FFB060"),
        Look("2C8088 FF9038 0C4A50 FFB060"),
    ];
}
