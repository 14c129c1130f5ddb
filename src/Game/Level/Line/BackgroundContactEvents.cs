// Events of the line's head. `OnBackgroundCollision` passes the ground that the head has left, `OnBackgroundCollisionEnter` the contact with new
// ground. `OnBackgroundState` passes whether the head is rising.
global using OnBackgroundCollision = Segno.Engine.Signal<Segno.Engine.SceneObject?>;
global using OnBackgroundCollisionEnter = Segno.Engine.Signal<Segno.Engine.Contact?>;
global using OnBackgroundState = Segno.Engine.Signal<bool>;
