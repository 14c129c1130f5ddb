namespace Segno.Game;

/// <summary>Shows the image that is being shared.</summary>
public sealed class ShareImagePreviewScript : Component
{
    private const float PictureSize = 600;
    private const float Frame = 26;

    // The angle in degrees by which the picture is turned.
    private const float Tilt = 2;

    private UiAnimation uiAnim = null!;

    [Authored] public TextureImage[] previewRawImages = [];

    [Authored] public Text notice = null!;

    public static ShareImagePreviewScript? Instance => SceneSingleton<ShareImagePreviewScript>.Instance;

    public void ShowPreview(bool instant)
    {
        if (instant) uiAnim.ShowNow();
        else uiAnim.Show();
    }

    public void HidePreview(bool instant)
    {
        if (instant) uiAnim.HideNow();
        else uiAnim.Hide();
    }

    public void RefreshTextures(Texture? texture)
    {
        foreach (var image in previewRawImages) image.Texture = texture;
    }

    public void ClearAssets() => RefreshTextures(null);

    protected override void Awake() => uiAnim = SceneObject.Get<UiAnimation>()!;

    protected override void OnEnable()
    {
        RefreshTextures(ShareController.Instance.ShareTexture);
        Listen(uiAnim.OnHideEnd, OnHideEnd);
    }

    private void OnHideEnd()
    {
        if (ShareController.Instance.previewFirst) return;
        ShareController.Instance.ClearShareTextures();
        ClearAssets();
    }

    [Template("Panel/SharePreviewPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel("SharePreviewPanel", GameState.SHAREPREVIEW_PANEL);
        var card = new Card(panel);
        var frame = card.AddSubject(Card.Inner).AddSheet("Frame", PictureSize + 2 * Frame, PictureSize + 2 * Frame, Color.White);
        frame.Transform.LocalEulerAngles = new(0, 0, Tilt);
        frame.SceneObject.Add<PopIn>();
        var picture = frame.SceneObject.AddNode("Picture").Add<TextureImage>(static image => image.CornerRadius = 36).Sized(PictureSize, PictureSize);
        // This empty text reserves space for the notice that appears after the image was saved.
        var notice = card.AddText(" ");
        notice.SceneObject.Add<LayoutElement>(static element => element.MinSize = new(Card.Inner, 180));
        card.AddOk(static () => GameController.Instance.CloseState(GameState.SHAREPREVIEW_PANEL, true));
        panel.SceneObject.Add<ShareImagePreviewScript>(preview => (preview.previewRawImages, preview.notice) = ([picture], notice));
        return panel.SceneObject;
    }

    internal static SceneObject MakeButton()
    {
        var root = SceneObject.Rect("Share");
        root.AddIconButton(Icon.Share, static () => ShareController.Instance.Share(), size: Style.ButtonHeight, color: PanelShade.SheetColor);
        return root;
    }
}
