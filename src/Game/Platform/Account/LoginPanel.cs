/*
 * Runs the log-in by phone in two requests. `GetSmsCode` asks for a code and locks its button; a
 * failure event unlocks it, while a success starts a wait of 60 seconds that `Update` counts down
 * on the label. `Login` sends the number with the code, and the success event closes the page. The
 * answers arrive as `Nativeutil` events, for which `OnCreated` registers, so no method here waits
 * for a result.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Asks for a phone number and for the code that an account service would send to it. This edition has no such service, so a log-in is impossible.
/// </summary>
public sealed partial class LoginPanel : UiAnimation
{
    internal const string phonePrefsKey = "teleSave";
    private const int ResendSeconds = 60;

    private readonly Color sendCodeActiveColor = Color.White;
    private readonly Color sendCodeInactiveColor = new(0.5f, 0.5f, 0.5f);
    private Color loginActiveColor;
    /// <summary>
    /// Null while no wait is running. `OnGetCodeSuccess` sets it, and `Update` clears it once the
    /// time is over.
    /// </summary>
    private DateTime? resendEndTime;
    /// <summary>
    /// The number last written to the label, so that `Update` changes the text once a second and
    /// not in each frame.
    /// </summary>
    private int shownSeconds;

    /// <summary>The explanation that the help button shows.</summary>
    [Authored] public UiAnimation content = null!;
    [Authored] public Button sendCodeButton = null!;
    [Authored] public Button loginButton = null!;
    [Authored] public Text sendCodeText = null!;
    [Authored] public Text loginText = null!;
    [Authored] public InputField PhoneInputField = null!;
    [Authored] public InputField CodeInputField = null!;

    // The label of the button for the code while the player has to wait. "{0}" stands for the remaining seconds.
    private string resendCodeText
    {
        get;
        set
        {
            field = value;
            Log.Info($"######value {value} {Environment.StackTrace}");
        }
    } = "";

    /// <summary>
    /// Never negative, and 0 without a wait. The end is computed from the server's time, so the
    /// rest must be measured against the same clock.
    /// </summary>
    private double ResendSecondsLeft => resendEndTime is { } end ? Math.Max(0, (end - GameUtils.GetServerTime()).TotalSeconds) : 0;

    [SceneCallable]
    public void GetSmsCode()
    {
        // Submitting the field leads here without a press of the button, so this check prevents
        // another request during the wait.
        if (!sendCodeButton.IsInteractable) return;
        SetSendCodeButtonActive(false);
        Preferences.SetString(phonePrefsKey, PhoneInputField.Content);
        QVXSDKBindings.QVXSMSGetVerifyCode(PhoneInputField.Content);
    }

    [SceneCallable]
    public void Login()
    {
        if (!loginButton.IsInteractable) return;
        SetLoginButtonActive(false);
        // Set this before the request: it lets `QVXSave` ask which saved game to keep when the
        // account's data arrives.
        QVXSave.Instance.isLogininitiative = true;
        QVXSDKBindings.QVXSMSLoginWithVerifyCode(PhoneInputField.Content, CodeInputField.Content);
    }

    [SceneCallable]
    public void EndEditPhone()
    {
        content.Hide();
        if (PhoneInputField.Content.Length > 0) GetSmsCode();
    }

    [SceneCallable]
    public void EndEditCode()
    {
        content.Hide();
        if (CodeInputField.Content.Length > 0) Login();
    }

    [SceneCallable] public void ShowContent() => content.Show();

    [SceneCallable] public void CloseBtnCallBack() => GameController.Instance.Back();

    protected override void OnCreated()
    {
        base.OnCreated();
        loginActiveColor = loginText.Color;
        Listen(OnShow, OnPanelShown);
        Listen(Nativeutil.QVXLoginSuccessEvent, OnLoginSuccess);
        Listen(Nativeutil.QVXLoginFailEvent, () => SetLoginButtonActive(true));
        Listen(Nativeutil.QVXGetCodeSuccessEvent, OnGetCodeSuccess);
        Listen(Nativeutil.QVXGetCodeFailEvent, () => SetSendCodeButtonActive(true));
    }

    protected override void Update()
    {
        base.Update();
        if (resendEndTime is null) return;
        // Rounding up shows 1 for the last 0.4 seconds, so 0 is reached only when the time is
        // really over.
        var seconds = (int)Math.Ceiling(ResendSecondsLeft);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        if (seconds > 0)
        {
            sendCodeText.Content = resendCodeText.Replace("{0}", seconds.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);
            return;
        }

        resendEndTime = null;
        // Remove the counter together with its space first: "Resend ({0})" becomes "Resend".
        // Replacing the bare form first would leave the space behind.
        sendCodeText.Content = resendCodeText.Replace(" ({0})", "", StringComparison.Ordinal)
            .Replace("({0}) ", "", StringComparison.Ordinal)
            .Replace("({0})", "", StringComparison.Ordinal);
        SetSendCodeButtonActive(true);
    }

    private void OnPanelShown()
    {
        content.HideNow();
        // The text "null" marks a missing entry; the field then keeps its content.
        if (Preferences.GetString(phonePrefsKey, "null") is var phone and not "null") PhoneInputField.Content = phone;
        resendCodeText = Translator.GetValidatedString("Resend Code");
        Log.Info("###Translator.ValidateText  " + resendCodeText);
        if (ResendSecondsLeft > 0) SetSendCodeButtonActive(false);
    }

    private void OnGetCodeSuccess()
    {
        resendEndTime = GameUtils.GetServerTime().AddSeconds(ResendSeconds);
        // The count is never negative, so -1 makes the next `Update` write the label.
        shownSeconds = -1;
        // Trace the start of the waiting time.
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"###resendEndTime {resendEndTime}"));
        Log.Info($"###resendCodeText {resendCodeText is not null}");
        Log.Info($"###resendCodeText empty {string.IsNullOrEmpty(resendCodeText)}");
        Log.Info("###resendCodeText2new " + resendCodeText);
        Log.Info("###resendCodeText3 " + resendCodeText);
        SetSendCodeButtonActive(false);
    }

    private void OnLoginSuccess()
    {
        CodeInputField.Content = "";
        GameController.Instance.Back();
    }

    private void SetSendCodeButtonActive(bool on) =>
        (sendCodeButton.IsInteractable, sendCodeText.Color) = (on, on ? sendCodeActiveColor : sendCodeInactiveColor);

    private void SetLoginButtonActive(bool on) =>
        (loginButton.IsInteractable, loginText.Color) = (on, on ? loginActiveColor : loginActiveColor * 0.5f);
}
