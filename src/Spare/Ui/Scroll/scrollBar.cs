namespace Segno.Game;

/// <summary>
/// A vertical scroll bar for the list of levels. The game's own menu has no such bar. The bar appears while the list moves, and fades out when the
/// list rests.
/// </summary>
public sealed class scrollBar : Component
{
    private const float RestTime = 2;
    private const float FadeInTime = 0.1f;
    private const float FadeOutTime = 1;

    private float fadeCountdown;
    private float topInset;
    private float bottomInset;
    private bool isDragging;
    private bool fadePending;

    // For each of these three fields, null means the component on this object.
    [Authored] public ScrollBar? scrollball;
    [Authored] public Image? scrollBarBkImg;
    [Authored] public Image? scrollBarImg;

    [SceneCallable] public void onBeginDrag() => isDragging = true;

    [SceneCallable]
    public void onEndDrag()
    {
        isDragging = false;
        if (scrollball != null) MainPanel.Instance?.refreshScollView(scrollball.Value);
    }

    [SceneCallable]
    public void onScrollValueChange()
    {
        fadeCountdown = RestTime;
        // A moving list calls this in every frame, but the fade must start only once.
        if (fadePending) return;
        fadePending = true;
        Fade(1, FadeInTime);
    }

    protected override void Awake()
    {
        scrollball = scrollball.OrNull() ?? SceneObject.Get<ScrollBar>();
        scrollBarBkImg = scrollBarBkImg.OrNull() ?? SceneObject.Get<Image>();
        scrollBarImg = scrollBarImg.OrNull() ?? SceneObject.Get<Image>();
        if (scrollBarImg != null) topInset = scrollBarImg.SceneObject.RectTransform.OffsetMax.Y;
        if (scrollBarBkImg != null) bottomInset = scrollBarBkImg.SceneObject.RectTransform.OffsetMin.Y;
    }

    protected override void Update()
    {
        if (isDragging && scrollball != null)
            scrollball.Value = Maths.SafeRatio(Input.PointerPosition.Y - 0.5f * bottomInset, Screen.Height - topInset - bottomInset);
        if (!fadePending) return;
        fadeCountdown -= Clock.FrameTime;
        if (fadeCountdown > 0) return;
        fadePending = false;
        Fade(0, FadeOutTime);
    }

    private void Fade(float alpha, float seconds)
    {
        if (scrollBarImg == null || scrollBarBkImg == null) return;
        Tween.KillAll(scrollBarImg);
        Tween.KillAll(scrollBarBkImg);
        Tween.Alpha(this, scrollBarImg, alpha, seconds).SetRealTime();
        if (!ReferenceEquals(scrollBarImg, scrollBarBkImg)) Tween.Alpha(this, scrollBarBkImg, alpha, seconds).SetRealTime();
    }
}
