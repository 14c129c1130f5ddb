namespace Segno.Engine;

/// <summary>Starts parts of the engine. Each frame calls `ReadInput`, `StepPhysics`, `AdvanceTweens` and `Show`, in this order.</summary>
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

    /// <summary>
    /// Advances the sound, reads the size of the window and the input, sends the input to the interface, and delivers results of background jobs.
    /// </summary>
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

    /// <summary>Updates the layout of the interface and draws the frame.</summary>
    public static void Show()
    {
        Canvas.ArrangeAll();
        Painter.Show();
    }

    public static void Save() => Preferences.Save();
}
