// The types of signals of the line's head. `OnBackgroundCollision` passes a ground object, `OnBackgroundCollisionEnter` a contact with the ground, and
// `OnBackgroundState` whether the head is rising.
global using OnBackgroundCollision = Segno.Engine.Signal<Segno.Engine.SceneObject?>;
global using OnBackgroundCollisionEnter = Segno.Engine.Signal<Segno.Engine.Contact?>;
global using OnBackgroundState = Segno.Engine.Signal<bool>;
