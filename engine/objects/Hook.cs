/*
 * Numbers the hooks; HookList uses the number as bit position in Component.Listed.
 */
namespace Engine;

internal enum Hook { Create, Enable, Disable, Destroy, Start, Physics, Frame, LateFrame, Visible, Invisible, TriggerEnter, TriggerStay, TriggerExit, Contact, ContactEnd }
