namespace Segno.Game;

/// <summary>Does nothing, because all platforms have the same quality settings.</summary>
public sealed class PlatformQualityParams : Singleton<PlatformQualityParams>
{
    public void Initialize() { }
}
