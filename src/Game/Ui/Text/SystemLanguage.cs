namespace Segno.Game;

/// <summary>The languages, by the names that are stored and that identify their texts.</summary>
public enum SystemLanguage
{
    Arabic, Catalan, Chinese, ChineseSimplified, ChineseTraditional, Czech, Danish, Dutch, English, Finnish, French, German, Greek, Hebrew,
    Hungarian, Indonesian, Italian, Japanese, Korean, Norwegian, Polish, Portuguese, Romanian, Russian, Slovak, Spanish, Swedish, Thai,
    Turkish, Ukrainian, Vietnamese,
}
