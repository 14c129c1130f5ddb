namespace Segno.Game;

/// <summary>Lets rewards fly to their counters. Callers have credited them already.</summary>
public sealed class RewardAnimController : Singleton<RewardAnimController>
{
    public void Initialize() { }
    public void ShowCoinsAnim(Vector3 from, int amount) { }
    public void ShowCubesAnim(Vector3 from, int amount) { }
    public void ShowCrownsAnim(Vector3 from, int amount) { }
    public void ShowHeartsAnim(Vector3 from, int amount, Vector3 to, bool useTarget) { }
}

/// <summary>The sounds of the interface.</summary>
public sealed class GuiSoundManager : Component
{
    public static GuiSoundManager? Instance => SceneSingleton<GuiSoundManager>.Instance;

    public void PlaySound(GuiSoundType type) { }
    public void PlaySound(GuiSoundType type, bool loop) { }
    public void PlaySound(GuiSoundType type, float pitch) { }
    public void PlaySound(GuiSoundType type, int volumePercent) { }
    public void PlaySound(GuiSoundType type, float volume, float pitch, bool loop, float delay) { }
    public void StopSound(GuiSoundType type, float fadeDuration = 0) { }
}

/// <summary>The sounds of things on the course.</summary>
public sealed class SoundCenter : Component
{
    public static SoundCenter? Instance => SceneSingleton<SoundCenter>.Instance;

    public void PlaySound(string name, Vector3 position)
    {
        if (Resources.Load<SoundClip>("sounds/" + name) is { } clip) SoundSource.PlayAt(clip, position);
    }
}
