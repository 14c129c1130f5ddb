namespace Segno.Game;

/// <summary>The white icons of the interface. The file of each icon has the same name in lower case.</summary>
public enum Icon
{
    Play, Pause, Back, Next, Close, Check, Plus, Retry, Home,
    Diamond, Crown, Coin, Heart, Cube, Star,
    Lock, Gear, Sound, Music, Clock, Video, Globe, Picture,
    Mouse, Space, Gamepad,
    Box, Chest, Medal, Trophy, Tasks, Flag, Ticket, Piece, Calendar, Tower, Drop, Infinity, Bolt,
    Ball, Brush, Shield, Path, Target, Info, Bell, Person,
    Share, Camera, Link, Segno, Cloud, Computer,
}
