namespace Segno.Game;

/// <summary>A button for developers that shows whether an ad that is part of a page is available.</summary>
public sealed class NativeAdsTestShowControllerBtn : Component
{
    private const string notReadyLabel = "Native广告没有准备好";
    private const string showLabel = "展示Native广告";
    private const string closeLabel = "关闭Native广告";

    [Authored] public string id = "";
    [Authored] public bool isShow;
    [Authored] public Text? text;
    [Authored] public Signal OnClick { get; set; } = new();

    [SceneCallable] public void LoadNativeAds() => QVXSDKBindings.AdmobNativeAdLoad(id);

    [SceneCallable] public void OnButtonClick() => OnClick.Raise();

    protected override void Update()
    {
        if (text != null) text.Content = !QVXSDKBindings.NativeAdIsReady() ? notReadyLabel : isShow ? showLabel : closeLabel;
    }
}
