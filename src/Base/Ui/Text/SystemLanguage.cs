namespace Segno.Game;

/// <summary>Languages. Their names are stored and identify their texts, so do not rename them.</summary>
public enum SystemLanguage
{
    Arabic, Catalan, Chinese, ChineseSimplified, ChineseTraditional, Czech, Danish, Dutch, English, Finnish, French, German, Greek, Hebrew,
    Hungarian, Indonesian, Italian, Japanese, Korean, Norwegian, Polish, Portuguese, Romanian, Russian, Slovak, Spanish, Swedish, Thai,
    Turkish, Ukrainian, Vietnamese,
}
