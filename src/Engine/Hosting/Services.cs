namespace Segno.Engine;

/// <summary>The services of a frame, which the host calls in this order.</summary>
internal static class Services
{
    public static void Reset(Devices devices, HostOptions options)
    {
        Screen.Reset(devices);
        Input.Reset(devices.Input);
        Canvas.Reset();
        InterfaceInput.Reset();
        Font.Reset();
        Physics.Reset();
        SoundOutput.Reset(devices.Sound);
        Background.Reset();
        Preferences.Load(options.DataFolder);
        Resources.Reset(options.ContentFolder);
        TweenPass.Reset();
        Painter.Reset(devices.Graphics);
    }

    /// <summary>Advances the sound, reads the input devices, raises interface events, and delivers results of background jobs.</summary>
    public static void ReadInput(Devices devices, double lateness)
    {
        SoundOutput.Advance(Clock.RealFrameTime, lateness);
        Screen.Refresh(devices.Graphics);
        Input.Read();
        InterfaceInput.Dispatch();
        Background.Deliver();
    }

    public static void StepPhysics() => Physics.Advance();

    public static void AdvanceTweens() => TweenPass.Run();

    /// <summary>Updates the layout and draws the cameras.</summary>
    public static void Show()
    {
        Canvas.ArrangeAll();
        Painter.Show();
    }

    public static void Save() => Preferences.Save();
}
