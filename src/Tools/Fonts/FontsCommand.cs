using System.Globalization;
using System.Text;

namespace Segno.Tools;

/// <summary>Reduces the Noto fonts to the characters that the game needs.</summary>
public static class FontsCommand
{
    public const string Help = """
        fonts      cuts the fonts of the Asian scripts down to the characters that the texts use

        It needs fontconfig, fonttools and the Noto fonts; on Debian the packages fontconfig, fonttools, fonts-noto-core and fonts-noto-cjk.
        """;

    // Each font keeps the character ranges that are listed here. Chinese and Korean characters are kept only if a text uses them.
    private static readonly CutFont[] Fonts =
    [
        new("NotoSans", "Noto Sans", "0-52F,1E00-1FFF,2000-206F,20A0-20BF,2100-214F,2190-2193,2200-22FF,FB01-FB04"),
        new("NotoSansArabic", "Noto Sans Arabic", "20,A0,600-6FF,200C-200F"),
        new("NotoSansHebrew", "Noto Sans Hebrew", "20,A0,590-5FF,200C-200F"),
        new("NotoSansCJK", "Noto Sans CJK JP", "20,A0,3000-3020,3040-30FF,FF01-FF5E", UsedFrom: '\u3000'),
    ];

    public static int Run(string[] arguments)
    {
        Words.Check(arguments);
        // The names of the languages are in the code, not in the table of texts.
        string[] sources = [ProjectFolder.Path("content", "texts.tsv"), ProjectFolder.Path("src", "Game", "Menu", "LanguagePanel.cs")];
        var characters = sources.SelectMany(File.ReadAllText).Distinct().Order().ToArray();
        foreach (var font in Fonts)
            foreach (var isBold in (bool[])[false, true]) Cut(font, isBold, characters);
        return 0;
    }

    private static void Cut(CutFont font, bool isBold, char[] characters)
    {
        var found = External.Run("fc-match", "-f", "%{family[0]}|%{file}|%{index}", $"{font.Family}:weight={(isBold ? 200 : 80)}").Split('|');
        if (found[0] != font.Family) throw new ToolException($"The font {font.Family} is not installed.");

        var unicodes = new StringBuilder(font.Always);
        foreach (var character in characters.Where(character => character >= font.UsedFrom))
            unicodes.Append(CultureInfo.InvariantCulture, $",{(int)character:X4}");
        var target = ProjectFolder.Path("content", "fonts",
            font.Name + (isBold ? "-Bold" : "") + Path.GetExtension(found[1]).Replace(".ttc", ".otf", StringComparison.Ordinal));
        External.Run("pyftsubset", found[1], $"--font-number={int.Parse(found[2], CultureInfo.InvariantCulture) & 0xFFFF}",
            $"--unicodes={unicodes}", $"--output-file={target}",
            "--layout-features=ccmp,locl,rlig,liga,calt,init,medi,fina,isol,kern,mark,mkmk,curs", "--no-hinting", "--name-IDs=0,1,2,3,4,5,6,13,14");
        Console.WriteLine($"{Path.GetFileName(target)}  {new FileInfo(target).Length / 1024} KB");
    }

    /// <param name="Name">The name of the reduced font.</param>
    /// <param name="Family">The name of the original font.</param>
    /// <param name="Always">The character ranges that are always kept, in hexadecimal.</param>
    /// <param name="UsedFrom">From this character on, the characters in the game's texts are kept as well.</param>
    private sealed record CutFont(string Name, string Family, string Always, char UsedFrom = char.MaxValue);
}
