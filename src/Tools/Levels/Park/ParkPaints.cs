using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the game of hide and seek. Only the balloon, its string and the path are red. Only the things he hides behind are yellow.</summary>
internal sealed class ParkPaints : Paints
{
    private const string Red = "E3203A", Petrol = "173A4A";

    public ParkPaints()
    {
        Paper = Own("Paper", static look => look.Air, Shaders.Far);
        Floor = Own("Floor", static look => look.Accent, Shaders.Far);
        Cut = Own("Cut", static look => Color.Lerp(look.Air, Color.White, 0.45f), Shaders.Far);
        Hide = Own("Hide", static look => look.Ground, Shaders.Far);
        String = Own("String", static look => look.Path, Shaders.Far);
        Cover = Own("Cover", static _ => Palette.Read("#FFC629"), Shaders.Far);
        White = Own("White", static _ => Color.White, Shaders.Far);
    }

    /// <summary>The colours of the air (`Paper`) and of the floor.</summary>
    public Material Paper { get; }
    public Material Floor { get; }

    /// <summary>The colour of the cuts in the elephant and around him, which is a pale tint of the air.</summary>
    public Material Cut { get; }

    /// <summary>The colours of the elephant (`Hide`), of the balloon (`String`), of the things he hides behind (`Cover`), and of the mouse (`White`).</summary>
    public Material Hide { get; }
    public Material String { get; }
    public Material Cover { get; }
    public Material White { get; }

    /// <summary>The looks of the places.</summary>
    public ColorSet Square => Print("9ADBC0", "5DBB9A");
    public ColorSet Garden => Print("8FD0EA", "55B0D8");
    public ColorSet Street => Print("C3B5EA", "9C88D8");
    public ColorSet Night => Print("4A5FA8", "3A4C92");
    public ColorSet Meadow => Print("BFE58F", "8CC456");
    public ColorSet Kitchen => Print("A9DDF2", "6DBBDD");
    public ColorSet Hall => Print("C9BDF0", "A493DF");

    private ColorSet Print(string air, string floor) => Look($"{air} {Red} {Petrol} {floor}");
}
