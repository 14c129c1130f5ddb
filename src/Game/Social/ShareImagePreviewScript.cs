/*
 * Builds and drives the panel that shows the picture being shared. Make puts the panel together in
 * code and hands the picture and the notice text to the script. Whenever the script is enabled it
 * takes the current texture from ShareController, and when the hide animation ends it gives the
 * textures up again unless ShareController.previewFirst is set. ShareSheet writes its result into
 * notice while an instance exists.
 */
namespace Segno.Game;

/// <summary>Shows the image that is being shared.</summary>
public sealed class ShareImagePreviewScript : Component
{
    private const float PictureSize = 600;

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

    /// <summary>
    /// ShowPreview and HidePreview use uiAnim without a null check, so they need Awake to have run
    /// on an object that carries a UiAnimation.
    /// </summary>
    protected override void Awake() => uiAnim = SceneObject.Get<UiAnimation>()!;

    protected override void OnEnable()
    {
        RefreshTextures(ShareController.Instance.ShareTexture);
        Listen(uiAnim.OnHideEnd, OnHideEnd);
    }

    private void OnHideEnd()
    {
        // While previewFirst is set, hiding keeps the textures. Otherwise the controller clears
        // its own, and the images here drop their references too, so none goes on pointing to a
        // cleared texture.
        if (ShareController.Instance.previewFirst) return;
        ShareController.Instance.ClearShareTextures();
        ClearAssets();
    }

    [Template("Panel/SharePreviewPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel("SharePreviewPanel", GameState.SHAREPREVIEW_PANEL);
        var card = new Card(panel);
        var photo = card.AddSubject(Card.Inner).AddPhoto(PictureSize, PictureSize);
        var picture = photo.SceneObject.AddNode("Picture").Add<TextureImage>(static image => image.CornerRadius = 36).Sized(PictureSize, PictureSize);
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
