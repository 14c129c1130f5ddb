namespace Segno.Game;

/// <summary>
/// Opens a legal page, such as the terms of service. If the settings contain no address for this page, the button opens the privacy policy, or
/// nothing if its address is missing, too.
/// </summary>
public sealed class OpenLinkButton : Component
{
    private const string Prefix = "VZ_URL_";

    private string address = "";

    public enum LinkType { PRIVACY_POLICY = 0, TERMS_OF_SERVICE = 1, AD_CHOICES = 2, DATA = 3, LENGTH = 4 }

    [Authored] public LinkType linkType;

    [SceneCallable]
    public void ButtonClicked()
    {
        if (address.Length > 0) App.OpenAddress(address);
    }

    protected override void Start() => PluginManager.WhenReady(ReadAddress);

    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= ReadAddress;

    private void ReadAddress() => address = GameUtils.GetRemoteParameter(Prefix + linkType, GameUtils.PrivacyAddress);
}
