/*
 * Draws a camera's view into a borrowed image, blurs a smaller copy of it and outputs the result.
 * Blur and Sharpen only set the status and start a coroutine that advances transitionProgress.
 * Begin, called before the camera draws, redirects the camera; Finish, called afterwards, blurs,
 * outputs and gives the images back. Both read the status afresh for each drawing, so a transition
 * needs no further calls.
 */
namespace Segno.Game;

/// <summary>Blurs the whole view of its camera, immediately or gradually.</summary>
[ForLevels]
[IgnoredMembers("copyCamera")]
public sealed class BlurEffect : Component
{
    private readonly Material effectMaterial = new(Shaders.Blur);
    private readonly Material transitionMaterial = new(Shaders.BlurTransition);
    private Camera renderCamera = null!;
    private RenderTexture? originalImage;
    private float transitionProgress;

    [Authored] private float scale { get; set => field = Math.Clamp(value, 0.05f, 1); } = 0.2f;
    /// <summary>
    /// The lower limit means that 0 or a negative number still gives one pass in Finish.
    /// </summary>
    [Authored] private int passes { get; set => field = Math.Max(value, 1); } = 1;

    public enum TransitionStatus { Sharp, Blurred, Blurring, Sharpening }

    /// <summary>Size of the blurred image relative to the camera's image, 0.05 to 1.</summary>
    public float Scale { get => scale; set => scale = value; }
    public int Passes { get => passes; set => passes = value; }

    public TransitionStatus CurrentStatus { get; set; }

    /// <summary>Blurs the view within `transitionTime` seconds. A gradual blur begins with the sharp image, even during another transition.</summary>
    public void Blur(float transitionTime) => Change(TransitionStatus.Sharp, TransitionStatus.Blurring, TransitionStatus.Blurred, transitionTime);

    public void Sharpen(float transitionTime) => Change(TransitionStatus.Blurred, TransitionStatus.Sharpening, TransitionStatus.Sharp, transitionTime);

    protected override void OnEnable()
    {
        // Without a camera nothing listens, so Begin and Finish do not run with an unset
        // renderCamera.
        if (SceneObject.Get<Camera>() is not { } camera)
        {
            Log.Error($"{nameof(BlurEffect)} has to sit on an object with a camera.");
            return;
        }

        renderCamera = camera;
        Listen(camera.BeforeDrawing, Begin);
        Listen(camera.AfterDrawing, Finish);
    }

    private void Change(TransitionStatus start, TransitionStatus way, TransitionStatus end, float seconds)
    {
        if (CurrentStatus == end) return;
        Routine.StopAll(this);
        // A time of 0 or less jumps straight to the end status, which also keeps BlurTransition
        // from dividing by zero.
        CurrentStatus = seconds > 0 ? start : end;
        if (seconds > 0) Run(BlurTransition(way, end, seconds));
    }

    private IEnumerator BlurTransition(TransitionStatus way, TransitionStatus end, float transitionTime)
    {
        (CurrentStatus, transitionProgress) = (way, 0);
        for (var elapsed = 0f; transitionProgress < 1;)
        {
            elapsed += Clock.RealFrameTime;
            // With 0.5 seconds and frames of 0.2, the progress is 0.4, 0.8 and then 1 instead of
            // 1.2. The value 1 lasts until the next step, and only then does the status change.
            transitionProgress = Math.Min(elapsed / transitionTime, 1);
            yield return null;
        }

        CurrentStatus = end;
    }

    private void Begin()
    {
        // If the camera already draws into another target, originalImage stays null and Finish
        // does nothing.
        if (CurrentStatus == TransitionStatus.Sharp || renderCamera.Target is not null) return;
        // At full blur no sharp image is visible, so a low resolution is enough.
        renderCamera.Target = originalImage = Borrow(CurrentStatus == TransitionStatus.Blurred ? Math.Min(2 * Scale, 1) : 1);
    }

    private void Finish()
    {
        if (originalImage is not { } sharp) return;
        (renderCamera.Target, originalImage) = (null, null);
        var (soft, other) = (Borrow(Scale), Borrow(Scale));
        RenderTexture.Copy(sharp, soft);
        // Each pass reads one image and writes the other. The swap makes soft the newest result,
        // whether the number of passes is odd or even.
        for (var i = 0; i < Passes; i++)
        {
            RenderTexture.Copy(soft, other, effectMaterial);
            (soft, other) = (other, soft);
        }

        Show(soft, sharp);
        // Show reads both soft and sharp, so the images go back only after it.
        sharp.Return();
        soft.Return();
        other.Return();
    }

    // Borrows an image for drawing. Its size is a share of the camera's image, but at least one pixel.
    private RenderTexture Borrow(float share)
    {
        var size = Vector2.Max(renderCamera.PixelSize * share, Vector2.One);
        return RenderTexture.Borrow((int)size.X, (int)size.Y);
    }

    private void Show(RenderTexture soft, RenderTexture sharp)
    {
        if (CurrentStatus == TransitionStatus.Blurred)
        {
            RenderTexture.Copy(soft, null);
            return;
        }

        transitionMaterial.SetTexture("_SharpTex", sharp);
        // The value is 1 at the blurred end in both directions: sharpening at progress 0.25 gives
        // 0.75.
        transitionMaterial.SetFloat("_LerpVal", CurrentStatus == TransitionStatus.Blurring ? transitionProgress : 1 - transitionProgress);
        RenderTexture.Copy(soft, null, transitionMaterial);
    }
}
