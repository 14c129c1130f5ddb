namespace Segno.Game;

/// <summary>The white pictures of the interface, each in a file of its name.</summary>
public enum Icon
{
    Play, Pause, Back, Next, Close, Check, Plus, Retry, Home,
    Diamond, Crown, Coin, Heart, Cube, Star,
    Lock, Gear, Sound, Mute, Music, Clock, Video, Globe, Picture,
    Mouse, Space, Gamepad,
}
