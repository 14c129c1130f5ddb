namespace Segno.Game;

/// <summary>The sounds of the interface, each named after its clip.</summary>
public enum UiSound { Click, Back, Open, Close, Denied, Countdown, Coin, Cube, Heart, Reward, Unlock, Splash }

/// <summary>Plays the sounds of buttons, panels and rewards.</summary>
public sealed class UiSounds : Component
{
    // The minimum time in seconds between two sounds of the same kind. Two panels that open at the same time then make only one sound.
    private const double Pause = 0.06;

    private readonly SoundClip?[] clips = new SoundClip?[Enum.GetValues<UiSound>().Length];
    private readonly double[] lastTimes = new double[Enum.GetValues<UiSound>().Length];
    private SoundSource voice = null!;

    public static void Play(UiSound sound, float volume = 1, float pitch = 1) => SceneSingleton<UiSounds>.Instance?.PlayNow((int)sound, volume, pitch);

    protected override void Awake()
    {
        voice = SceneObject.Add<SoundSource>();
        for (var i = 0; i < clips.Length; i++) clips[i] = Resources.Load<SoundClip>($"sounds/{(UiSound)i}");
        Array.Fill(lastTimes, double.NegativeInfinity);
    }

    private void PlayNow(int sound, float volume, float pitch)
    {
        if (clips[sound] is not { } clip || Clock.RealTime - lastTimes[sound] < Pause) return;
        lastTimes[sound] = Clock.RealTime;
        voice.Pitch = pitch;
        voice.PlayOnce(clip, volume);
    }
}
