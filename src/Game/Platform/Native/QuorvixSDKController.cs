namespace Segno.Game;

/// <summary>Passes the language of the game to the online services. Also stores a tester's request for debug information.</summary>
public sealed class QuorvixSDKController : Component
{
    private const string StartWithDebugRemoteKey = "VZ_StartWithDebugInfoC";
    private const string StartWithDebugPrefsKey = "StartWithDebug";
    private const int GestureFingers = 4;
    private const float GestureSeconds = 5;

    private bool canCheckInputs;
    private GameState currentState;
    private float inputTimeCount;

    /// <summary>Returns the code that the online services use for the game's language, such as "zh_cn".</summary>
    public static string GetLanguage() => Translator.usedLanguageSL switch
    {
        SystemLanguage.Arabic => "ar",
        SystemLanguage.French => "fr",
        SystemLanguage.German => "de",
        SystemLanguage.Indonesian => "id",
        SystemLanguage.Italian => "it",
        SystemLanguage.Japanese => "ja",
        SystemLanguage.Korean => "ko",
        SystemLanguage.Portuguese => "pt",
        SystemLanguage.Russian => "ru",
        SystemLanguage.Spanish => "es",
        SystemLanguage.Turkish => "tr",
        SystemLanguage.Ukrainian => "uk",
        SystemLanguage.ChineseSimplified => "zh_cn",
        SystemLanguage.ChineseTraditional => "zh_tw",
        _ => "en",
    };

    public void UpdateLanguage() => QVXSDKBindings.QVXPullCloudConfigDataWithLanguage(GetLanguage());

    /// <summary>Returns whether an ad is available for the start of the game; always false, because the service has none.</summary>
    public bool isShowOpenScreen(object[] obj) =>
        !VideoAdManager.Instance.AreAdsOff() && QVXSDKBindings.QVXCanShowOpenScreen(GameController.Instance.IsFirstLaunch, 0);

    public void ShowOpenScreen() => QVXSDKBindings.QVXShowOpenScreen();

    protected override void Awake() => QVXSDKBindings.QVXSetEngineInit(false);

    protected override void Start()
    {
        QVXSDKBindings.QVXSetEnableDebug(false);
        UpdateLanguage();
        Listen(Translator.LanguageChanged, _ => UpdateLanguage());
        Listen(GameController.Instance.StateChanged, GameStateChanged);
        PluginManager.WhenReady(PMInit);
    }

    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= PMInit;

    private void PMInit()
    {
        canCheckInputs = GameUtils.GetRemoteParameter(StartWithDebugRemoteKey, false);
        VideoAdManager.Instance.SetSdkInUse(QVXSDKBindings.getCloudBooleanValue(CloudStringKey.adSession, "", false));
    }

    private void GameStateChanged(GameState state, object[] args)
    {
        currentState = state;
        if (state == GameState.SETTINGS && canCheckInputs) Run(CheckInputsCoro());
    }

    // Stores a request for debug information if four fingers touch the settings screen for five seconds. This edition of the game ignores the request.
    private IEnumerator CheckInputsCoro()
    {
        inputTimeCount = 0;
        while (inputTimeCount < GestureSeconds)
        {
            yield return null;
            if (currentState != GameState.SETTINGS) yield break;
            inputTimeCount = Input.Touches.Count == GestureFingers ? inputTimeCount + Clock.FrameTime : 0;
        }

        canCheckInputs = false;
        FadeAnimator.Instance?.ShowInstantly(Color.White);
        yield return null;
        Preferences.SetInt(StartWithDebugPrefsKey, 1);
        FadeAnimator.Instance?.Hide(2.5f);
    }
}
