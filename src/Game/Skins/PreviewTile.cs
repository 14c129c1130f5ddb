namespace Segno.Game;

/// <summary>A tile for a skin or a hat. Shows a small model, or the running line during a preview.</summary>
public abstract partial class PreviewTile : Component
{
    private Vector3 selectedDefScale;
    private float layoutDefScale;
    private Transform? scrollParent;
    private Tween? fadeTwinner;
    private Tween? selectedTwinner;
    private bool isInit;
    private bool canAnim;

    [Authored] public LineCustomizationNames type;

    // The frame of a premium skin. Its particles appear only during a preview.
    [Authored] public SceneObject? premiumFrame;
    [Authored] public ParticleSystem? premiumParticles;
    [Authored] public SceneObject? newBadge;

    /// <summary>The parent object of the small model.</summary>
    [Authored] public Transform headParent = null!;

    /// <summary>The material for all <see cref="Image"/> components of the small model; null to keep their own materials.</summary>
    [Authored] public Material? headMaterial;

    /// <summary>The image that shows the running line.</summary>
    [Authored] public TextureImage? previewIcon;
    [Authored] public UiAnimation? contentAnim;

    /// <summary>A cover that hides the change between the small model and the running line.</summary>
    [Authored] public Image? fadeAnim;
    [Authored] public float fadeDuration = 0.5f;

    /// <summary>Whether tiles near the middle of the list are larger. If false, the tile of the worn skin is enlarged.</summary>
    [Authored] public bool realTimeScale;

    /// <summary>
    /// The duration of a change of size in seconds. If `realTimeScale` is set, a higher value shrinks the tiles faster with their distance from the
    /// middle.
    /// </summary>
    [Authored] public float scaleDuration = 0.5f;

    /// <summary>The part of the tile that is enlarged.</summary>
    [Authored] public Transform? selectedScaleTrans;
    [Authored] public Vector3 selectedScale = new(1.5f);
    [Authored] public LayoutElement? scaleLayoutElement;
    [Authored] public float layoutScale = 250;

    public int id { get; private set; }
    public string errorDebugMessage { get; private set; } = "";
    public RectTransform RectTrans => SceneObject.RectTransform;

    protected LineCustomizationSettings? Entry => LineCustomizationController.Instance?.GetLineParams(type);

    /// <summary>Updates the tile to the current state of the skin or hat.</summary>
    public abstract void RefreshView();

    /// <summary>Gives the tile its largest size immediately.</summary>
    public void PreInitScale() => ShowScale(1);

    public void FadeAnim()
    {
        if (fadeAnim == null) return;
        fadeTwinner?.Kill();
        fadeAnim.Color = fadeAnim.Color.WithAlpha(1);
        fadeAnim.IsEnabled = true;
        fadeTwinner = Tween.Alpha(this, fadeAnim, 0, fadeDuration).SetRealTime().OnComplete(() => fadeAnim.IsEnabled = false);
    }

    /// <summary>Shows the texture with the running line; null shows the small model.</summary>
    public void SetLiveTexture(Texture? picture)
    {
        headParent.SceneObject.IsActive = picture is null;
        if (previewIcon != null) (previewIcon.IsEnabled, previewIcon.Texture) = (picture is not null, picture);
        LineFocused(picture is not null);
    }

    public void LineFocused(bool focused)
    {
        if (premiumParticles == null || Entry.OrNull() is not { IsPremium: true }) return;
        if (focused) premiumParticles.Play();
        else premiumParticles.Stop(clear: true);
    }

    public void SetContent(bool state)
    {
        if (contentAnim == null) return;
        if (state) contentAnim.Show();
        else contentAnim.Hide();
    }

    public void NewBadgeAnim()
    {
        if (SceneObject.IsActiveInTree && newBadge != null) Run(BlinkBadge(newBadge));
    }

    protected void Init(LineCustomizationNames skin, int index, string thumbnailPath)
    {
        (type, id) = (skin, index);
        scrollParent = SceneObject.FindAbove<ScrollView>()?.Transform;
        if (selectedScaleTrans != null) selectedDefScale = selectedScaleTrans.LocalScale;
        if (scaleLayoutElement != null) layoutDefScale = scaleLayoutElement.MinSize.X;
        realTimeScale &= selectedScaleTrans != null || scaleLayoutElement != null;
        if (thumbnailPath.Length > 0) AddThumbnail(thumbnailPath);
        isInit = true;
        if (fadeAnim != null) fadeAnim.IsEnabled = false;
        SetLiveTexture(null);
        SceneObject.Name = type.ToString();
        SceneObject.IsActive = canAnim = true;
        if (type == LineCustomizationNames.Line) PreInitScale();
        RefreshView();
    }

    protected void PlaySelectAnim(bool selected)
    {
        if (selectedScaleTrans == null || realTimeScale) return;
        selectedTwinner?.Kill();
        selectedTwinner = Tween.Scale(this, selectedScaleTrans, selected ? selectedScale : selectedDefScale, scaleDuration).SetRealTime();
    }

    protected override void OnEnable()
    {
        if (!isInit) return;
        canAnim = true;
        RefreshView();
    }

    protected override void OnDisable() => canAnim = false;

    protected override void Update()
    {
        if (!canAnim || !realTimeScale || scrollParent == null) return;
        var way = Transform.Position - scrollParent.Position;
        ShowScale(1 - Math.Clamp(new Vector2(way.X, way.Y).Length() * scaleDuration, 0, 1));
    }

    private void ShowScale(float share)
    {
        if (selectedScaleTrans != null) selectedScaleTrans.LocalScale = Vector3.Lerp(selectedDefScale, selectedScale, share);
        if (scaleLayoutElement != null) scaleLayoutElement.MinSize = scaleLayoutElement.MinSize with { X = Maths.Lerp(layoutDefScale, layoutScale, share) };
    }

    private void AddThumbnail(string path)
    {
        if (Resources.Load<SceneObject>(path) is not { } picture)
        {
            errorDebugMessage = $"[HEAD SHOP] We don't have preview prefab for head: {type}; expected path: {path}";
            Log.Error(errorDebugMessage);
            return;
        }

        picture.SetParent(headParent.SceneObject, keepWorldPose: false);
        if (headMaterial is null) return;
        foreach (var image in picture.FindAll<Image>(includeInactive: true)) image.Material = headMaterial;
    }

    private static IEnumerator BlinkBadge(SceneObject badge)
    {
        yield return Wait.NextFrame;
        badge.IsActive = true;
        yield return Wait.Seconds(0.5f);
        for (var i = 0; i < 5; i++)
        {
            yield return Wait.Seconds(0.15f);
            badge.IsActive = true;
            yield return Wait.Seconds(0.15f);
            badge.IsActive = false;
        }
    }
}
