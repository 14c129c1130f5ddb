namespace Segno.Game;

/// <summary>Languages by the names under which they are stored and their texts are found.</summary>
public enum SystemLanguage
{
    Arabic, Catalan, Chinese, ChineseSimplified, ChineseTraditional, Czech, Danish, Dutch, English, Finnish, French, German, Greek, Hebrew,
    Hungarian, Indonesian, Italian, Japanese, Korean, Norwegian, Polish, Portuguese, Romanian, Russian, Slovak, Spanish, Swedish, Thai,
    Turkish, Ukrainian, Vietnamese,
}
