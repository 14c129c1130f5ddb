namespace Segno.Game;

/// <summary>For whoever tries out a song: turns the line whenever the sound beside it becomes loud.</summary>
public sealed class TapReader : Component
{
    private SoundSource? audioSource;
    private float[] spectrum = [];
    private float playTimer;
    private bool armed = true;

    /// <summary>Strength of a frequency that counts as a beat.</summary>
    [Authored] public float TapValue = 0.5f;
    [Authored] public SpectrumWindow FFtWindowType;
    [Authored] public int spectrumBufferSize = 64;

    /// <summary>Seconds from the start of the sound in which nothing counts.</summary>
    [Authored] public float noTapPeriod;

    protected override void OnEnable()
    {
        audioSource = SceneObject.Get<SoundSource>();
        spectrum = new float[spectrumBufferSize];
    }

    protected override void Update()
    {
        if (audioSource == null) return;
        if (audioSource.Position == 0)
        {
            playTimer = 0;
            return;
        }

        playTimer += Clock.FrameTime;
        if (playTimer < noTapPeriod) return;
        audioSource.Spectrum(spectrum, FFtWindowType);
        var isLoud = spectrum.AsSpan().ContainsAnyInRange(TapValue, float.MaxValue);
        // One beat is one turn, however long it sounds.
        if (!isLoud) armed = true;
        else if (armed && LevelsController.INSTANCE.CurrentLevel.OrNone()?.LiveHaracter().OrNone() is { } line)
        {
            armed = false;
            line.ChangeDirection(false);
        }
    }
}
