/*
 * Lets a row hand the focus around through one flag.
 */
namespace Drossen;

public interface IFocusable
{
    bool IsFocused { get; set; }
}
