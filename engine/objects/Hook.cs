namespace Engine;

internal enum Hook { Start, Physics, Frame, LateFrame, Visible, Invisible, TriggerEnter, TriggerStay, TriggerExit, Contact, ContactEnd }
