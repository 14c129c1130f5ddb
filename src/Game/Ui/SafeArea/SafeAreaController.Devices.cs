namespace Segno.Game;

// Recognises some phones by their model, and calculates positions on the screen in pixels.
public sealed partial class SafeAreaController
{
    private static readonly Vector2 iphone7OrIsIphone6PAdapter = new(1242, 2208);
    private static readonly Vector2 iphone7POrIphone6PEorroPos = new(1080, 1920);

    public bool IsOppoR15 => IsModelWith("oppo") && (IsModelWith("pacm00") || IsModelWith("pact00"));
    public bool IsVivoX21 => IsModelWith("vivo") && IsModelWith("x21");
    public bool IsVivoY85 => IsModelWith("vivo") && IsModelWith("y85");
    public bool IsHuaweiP20 => IsModelWith("huawei") && IsModelWith("p20");
    public bool IsIphone8 => App.DeviceName is "iPhone10,1" or "iPhone10,4";
    public bool IsIphone8Plus => App.DeviceName is "iPhone10,2" or "iPhone10,5";
    public bool IsIphoneX => App.DeviceName is "iPhone10,3" or "iPhone10,6" or "iPhone11,2";
    public bool IsIphoneXs => App.DeviceName is "iPhone11,8" or "iPhone11,6";
    public bool IsIphone11 => App.DeviceName is "iPhone12,1" or "iPhone12,3" or "iPhone12,5";
    public bool IsIphone12 => App.DeviceName is "iPhone13,2" or "iPhone13,3" or "iPhone13,4";
    public bool IsIphone7OrIsIphone6P => App.DeviceName is "iPhone7,1" or "iPhone8,2" or "iPhone9,2" or "iPhone9,4";
    public Vector2 Iphone7OrIsIphone6PAdapter => IsIphone7OrIsIphone6P ? iphone7OrIsIphone6PAdapter : Vector2.Zero;

    public bool IsiPhone11Series() => IsIphone11;

    /// <summary>
    /// Scales a rectangle on the phones of <see cref="IsIphone7OrIsIphone6P"/>, whose drawing resolution differs from that of the screen.
    /// </summary>
    public void GetReallyPostion(ref float left, ref float bottom, ref float width, ref float height)
    {
        if (!IsIphone7OrIsIphone6P) return;
        var scale = iphone7OrIsIphone6PAdapter / iphone7POrIphone6PEorroPos;
        (left, width) = (left * scale.X, width * scale.X);
        (bottom, height) = (bottom * scale.Y, height * scale.Y);
    }

    /// <summary>
    /// Calculates the position and the size of an element on the screen in pixels. Returns false and changes nothing if the camera or the canvas is
    /// missing.
    /// </summary>
    public bool GetUiToScreenPos(Camera? camera, RectTransform rect, Canvas? canvas, GameState gameState,
        ref float left, ref float bottom, ref float width, ref float height, RectTransform? parentRect, bool isCenter)
    {
        if (camera == null || canvas == null) return false;
        var point = camera.WorldToScreen(rect.Position);
        (left, bottom) = (point.X, point.Y);
        (width, height) = (rect.Size.X * canvas.ScaleFactor, rect.Size.Y * canvas.ScaleFactor);
        GetReallyPostion(ref left, ref bottom, ref width, ref height);
        if (gameState == GameState.MENU && parentRect != null) bottom += parentRect.OffsetMax.Y - canvas.ScaleFactor;
        if (isCenter) return true;
        left -= width / 2;
        bottom -= height / 2;
        return true;
    }

    private static bool IsModelWith(string part) => App.DeviceName.Contains(part, StringComparison.OrdinalIgnoreCase);
}
