namespace Segno.Game;

/// <summary>The quality settings for each platform; all are equal.</summary>
public sealed class PlatformQualityParams : Singleton<PlatformQualityParams>
{
    public void Initialize() { }
}
