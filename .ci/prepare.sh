# For `play`, `test`, `publish` and the scripts here: how to build, and how to install what a machine lacks.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

if ! dotnet --list-sdks 2> /dev/null | grep -q '^1[0-9]\.'; then
  echo "The .NET SDK 10 is missing. Install it from https://dot.net, then try again." >&2
  exit 1
fi

has_library() { /sbin/ldconfig -p | grep -q "$1"; }

# Installs packages on Debian and its relatives, after asking if there is a terminal. Fails if they are still missing.
install() { # what needs them, packages ...
  local purpose=$1 answer as_root=()
  shift
  [ $# -eq 0 ] && return
  if ! command -v apt-get > /dev/null; then
    echo "$purpose may need what Debian calls $*." >&2
    return 1
  fi
  if [ -t 0 ]; then
    read -rp "$purpose needs these packages: $*. Install them now? [Y/n] " answer
    [[ $answer == [nN]* ]] && return 1
  fi
  echo "Installing $*: $purpose needs them." >&2
  [ "$(id -u)" -eq 0 ] || as_root=(sudo)
  { "${as_root[@]}" apt-get update -q && "${as_root[@]}" apt-get install -qy --no-install-recommends "$@"; } >&2 && return
  echo "That failed. An administrator can run: apt-get install $*" >&2
  return 1
}

# Installs what the build needs to draw the game's images. It is also enough for a game without a window.
prepare_build() {
  [ "$(uname)" != Linux ] || has_library libfontconfig.so.1 || install "The build" libfontconfig1
}

# Installs what the game's window needs, and sets $on_display to the command that provides a display for a program with a
# window. It is empty if the machine has a display.
prepare_window() {
  on_display=()
  [ "$(uname)" = Linux ] || return 0
  local missing=() entry
  local needs=(
    "libGL.so.1 libgl1" "libEGL.so.1 libegl1" "libfontconfig.so.1 libfontconfig1"
    "libX11.so.6 libx11-6" "libXext.so.6 libxext6" "libXcursor.so.1 libxcursor1" "libXi.so.6 libxi6" "libXrandr.so.2 libxrandr2"
  )
  for entry in "${needs[@]}"; do
    has_library "${entry% *}" || missing+=("${entry#* }")
  done
  find -L /usr/lib*/dri /usr/lib/*/dri -name '*_dri.so' 2> /dev/null | grep -q . || missing+=(libgl1-mesa-dri)
  # The game's own fonts lack the letters of Chinese, Japanese and Korean.
  find /usr/share/fonts -iname '*cjk*' -o -iname 'wqy-*' 2> /dev/null | grep -q . || missing+=(fonts-wqy-microhei)
  if [ -z "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] && ! { command -v xvfb-run && command -v xauth; } > /dev/null; then
    missing+=(xvfb xauth)
  fi
  install "The game's window" "${missing[@]}"
  if [ -z "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] && command -v xvfb-run > /dev/null; then
    echo "There is no display here: the game gets a virtual one." >&2
    # Without -noreset the virtual display restarts whenever its last program ends, and then rejects new programs for a moment.
    on_display=(xvfb-run -a -s "-screen 0 1920x1200x24 -noreset")
  fi
}

# These are started by the dotnet command, since their own executables only find .NET where it is usually installed.
game=$root/artifacts/bin/Game/release/Quorvanel.dll
server=$root/artifacts/bin/Server/release/Quorvanel.Server.dll

# Builds a project or the solution. Prints the compiler's output only if that fails.
build() {
  local output
  output=$(dotnet build "$root/$1" -c Release -v quiet -nologo < /dev/null 2>&1) && return
  echo "$output" >&2
  return 1
}
