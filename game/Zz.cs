/*
 * Parses text as an int, and throws on null, malformed or overflowing input.
 */
namespace Tamsel;

public class Zz
{
    public int A(string s) => int.Parse(s);
}
