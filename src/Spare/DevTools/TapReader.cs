namespace Segno.Game;

/// <summary>A test tool that turns the line whenever the sound on the same object becomes loud.</summary>
public sealed class TapReader : Component
{
    private SoundSource? audioSource;
    private float[] spectrum = [];
    private float playTimer;
    private bool armed = true;

    /// <summary>The strength from which a frequency counts as a beat.</summary>
    [Authored] public float TapValue = 0.5f;
    [Authored] public SpectrumWindow FFtWindowType;
    [Authored] public int spectrumBufferSize = 64;

    /// <summary>The seconds after the start of the sound in which beats are ignored.</summary>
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
        // Each beat makes one turn, no matter how long the sound stays loud.
        if (!isLoud) armed = true;
        else if (armed && LevelsController.INSTANCE.CurrentLevel.OrNull()?.LiveHaracter().OrNull() is { } line)
        {
            armed = false;
            line.ChangeDirection(false);
        }
    }
}
