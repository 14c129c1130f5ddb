namespace Segno.Game;

/// <summary>The places that reports about the crown chest can name.</summary>
public enum eCrownCollectScene
{
    scene_none = 0,
    scene_icon_uf = 1,
    scene_icon_f = 2,
    scene_open = 3,
    scene_receive = 4,
    scene_crownAni = 5,
}
